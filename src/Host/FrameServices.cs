namespace Host;

/// <summary>What the host itself does in each frame between the hooks: animations, sounds, layout, drawing.</summary>
public static class FrameServices
{
    private static readonly List<Action> running = [], drawing = [];

    /// <summary>After the per-frame hooks and tasks, before the late hooks.</summary>
    public static void AddRunning(Action service) => running.Add(service);

    /// <summary>After the late hooks: layout, then the picture.</summary>
    public static void AddDrawing(Action service) => drawing.Add(service);

    public static void RemoveDrawing(Action service) => drawing.Remove(service);

    internal static void Run() { for (int i = 0; i < running.Count; i++) running[i](); }
    internal static void Draw() { SizeWatch.Run(); Picture.Refresh(); for (int i = 0; i < drawing.Count; i++) drawing[i](); }
}
