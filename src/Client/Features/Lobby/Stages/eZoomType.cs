/// <summary>How a model is framed, or on the way to be framed.</summary>
public enum eZoomType { eZoomIn, eZoomInComplete, eZoomOut, eZoomOutComplete }
