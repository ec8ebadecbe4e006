namespace BattleSystem.Tags.Camera
{
    public static class IDs
    {
        public const int Lock = 0;
        public const int Count = 1;
    }
}

namespace BattleSystem.Tags.ViewCamera
{
    public static class IDs
    {
        public const int Lock = 0;
        public const int Count = 1;
    }
}
