namespace Qel.Scene;

/// <summary>The empty scene between two others. It never becomes the current one.</summary>
public class Loading : BaseScene;
