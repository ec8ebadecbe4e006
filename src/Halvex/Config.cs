namespace Halvex;

/// <summary>
/// Settings of the framework. Most readers take their value once, so an application assigns them before it uses
/// anything else; <see cref="TraceLevel"/> counts at every call.
/// </summary>
public static class Config
{
    public static TraceLevel TraceLevel { get; set; } = TraceLevel.Info;

    /// <summary>Seconds.</summary>
    public static int HeartbeatInterval { get; set; } = 5;

    public static int MaxLinkHandles { get; set; } = 65536;

    /// <summary>The longest frame that a session takes, in bytes. A peer that announces a longer one is cut off.</summary>
    public static int MaxFrameLength { get; set; } = 4 << 20;

    public static class Coroutine
    {
        public static int MaxWaitHandles { get; set; } = 65536;

        /// <summary>Seconds.</summary>
        public static double DefaultTimeout { get; set; } = 60;
    }

    public static class Buffer
    {
        public static int ChunkSize => 1 << SizeExponent.Chunk;

        public static int SegmentSize => 1 << SizeExponent.Segment;

        public static class SizeExponent
        {
            public static int Chunk { get; set; } = 24;

            public static int Segment { get; set; } = 12;
        }

        /// <summary>How many free segments a receive is offered, as powers of two.</summary>
        public static class RoomFactor
        {
            public static int MinLevel { get; set; }

            public static int MaxLevel { get; set; } = 3;
        }
    }

    public static class Flow
    {
        public static class Logging
        {
            public static class LongQueue
            {
                public static TraceLevel TraceLevel { get; set; } = TraceLevel.Error;

                /// <summary>Events.</summary>
                public static int Threshold { get; set; } = 1000;
            }

            public static class SlowHandler
            {
                public static TraceLevel TraceLevel { get; set; } = TraceLevel.Warning;

                /// <summary>Milliseconds.</summary>
                public static int Threshold { get; set; } = 100;
            }

            public static class SlowScope
            {
                public static TraceLevel TraceLevel { get; set; } = TraceLevel.Warning;

                /// <summary>Milliseconds.</summary>
                public static int Threshold { get; set; } = 200;
            }
        }
    }
}
