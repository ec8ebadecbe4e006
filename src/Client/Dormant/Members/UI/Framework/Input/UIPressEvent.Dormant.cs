public partial class UIPressEvent
{
    /// <summary>A movement is under way.</summary>
    protected bool IsMoving => running is { Done: false };
}
