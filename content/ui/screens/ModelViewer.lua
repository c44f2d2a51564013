Object 'ModelViewer' { ModelViewerManager {} }
