public partial class StageCountdown<T>
{
    /// <summary>What was left when the text last changed.</summary>
    public float DungeonTime => dungeonClearTime_;
}
