namespace Host;

/// <summary>The place of a UI element: anchors in its parent's rectangle, a pivot and a size.</summary>
public sealed class UIRect : Transform;
