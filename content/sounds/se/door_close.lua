-- Wood meets wood, and the latch falls.
Sound { level = -32, Thud(115, 0.028) * 0.6 + Knock(230, 0.016) * 0.5 + Knock(520, 0.006):At(0.07) * 0.4 }
