/// <summary>
/// What the gallery and the test of all windows hand to those that show nothing by themselves: the parameter
/// that they open with, and what their callers do with them afterwards.
/// </summary>
public static class WindowSamples
{
    private static readonly Dictionary<eUIType, Func<object?>> parameters = [];
    private static readonly Dictionary<eUIType, Action<UIBase>> fillings = [];

    public static void Open(eUIType type, Action<UIBase?> opened) => UIManager.OpenUI(type, parameters.GetValueOrDefault(type)?.Invoke(), window =>
    {
        if (window != null) fillings.GetValueOrDefault(type)?.Invoke(window);
        opened(window);
    });
}
