using System.Numerics;
using Host;

/// <summary>
/// How a window or a part is shown in the gallery and in the test of all windows, where <see cref="SamplePlayer"/> has
/// logged in and no server answers. A window that shows something by itself needs none.
/// </summary>
public interface ISample
{
    /// <summary>What the window is opened with. The template is asked, so this must not touch the window.</summary>
    object? Parameter() => null;

    /// <summary>What its callers and the server's answers would do once it is open.</summary>
    void Fill() { }

    /// <summary>How much room a part has that isn't a window; the whole screen, unless it says so.</summary>
    Vector2 Room => default;
}

/// <summary>The sample of a panel that is only seen in a dialog or in a part of another window.</summary>
public interface IDialogSample : ISample
{
    /// <summary>Opens what holds it and hands the panel over.</summary>
    void Ask(Action<Component> shown);
}
