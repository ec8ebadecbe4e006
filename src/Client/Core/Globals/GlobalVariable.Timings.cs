using Host;

public static partial class GlobalVariable
{
    /// <summary>Seconds in which one movement goes over into the next.</summary>
    public static partial class BlendTime
    {
        public const float blendTime_ = 0.133f;
        public const float blendTimeWin_ = 0.199f;
        public const float blendTimeIdle2_ = 0.166f;
        public const float blendTimeEmotion_ = 0.166f;
    }

    /// <summary>How a boss appears, in seconds.</summary>
    public static partial class BossSpawnProcess
    {
        public const float hpBarFadeTime_ = 1;
        public const float hpBarEndWaitTime_ = 0.05f;
        public static readonly Color initColor_ = Color.Red;
    }

    public static class IdleTime
    {
        public const float monster_ = 0.001f;
        public const float hero_ = 0.001f;
    }
}
