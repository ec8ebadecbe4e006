using Host;

/// <summary>A label.</summary>
[Pending("animations of labels")]
public class QelText : Text;
