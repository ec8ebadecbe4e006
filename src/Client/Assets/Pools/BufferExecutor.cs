using Host;

namespace Pool;

/// <summary>The buffers that effects with a mesh share.</summary>
[Pending("shared buffers of effects")]
public static class BufferExecutor
{
    /// <summary>Once in a run, on any thread.</summary>
    [Pending("shared buffers of effects")]
    public static void Allocate() => Pending.Note();
}
