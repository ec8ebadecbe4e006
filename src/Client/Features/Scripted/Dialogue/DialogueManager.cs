using System.Globalization;
using System.Collections;
using Rendering;

/// <summary>Plays a dialogue: opens its window and runs its steps one after another.</summary>
public static class DialogueManager
{
    public const string ASSET_PATH = "dialogue/";

    /// <summary>None for a name that no file knows. A file's keys are names, or several with spaces between.</summary>
    public static DialoguePack? OpenDialogue(string name) =>
        ScriptFiles
            .Load<Dictionary<string, DialoguePack>>(ASSET_PATH + name.Split('/')[0])
            ?.FirstOrDefault(pair => pair.Key.Split(' ').Contains(name.Split('/')[^1]))
            .Value;

    /// <summary>The skin of who speaks first; 0 where nobody does.</summary>
    public static int FirstSpeaker(string name) =>
        OpenDialogue(name)?.lines is [var line, ..] ? int.Parse(line.Split(' ')[0], CultureInfo.InvariantCulture) : 0;

    /// <summary>The callback hears of its end or of the player's skipping; without a pack, at once.</summary>
    /// <param name="isVeiled">Whether a window lies behind the dialogue, and is dimmed.</param>
    public static void PlayDialogue(DialoguePack? pack, Action? finishCallback, bool isVeiled = false)
    {
        if (pack == null || UIManager.instance == null) finishCallback?.Invoke();
        else UIManager.OpenUI<uDialogue>(eUIType.Dialogue, window =>
        {
            if (window == null) finishCallback?.Invoke();
            else window.Play(Steps(pack, window), finishCallback, isVeiled);
        });
    }

    public static void PlayDialogue(string name, Action? finishCallback, bool isVeiled = false) =>
        PlayDialogue(OpenDialogue(name), finishCallback, isVeiled);

    /// <summary>Ends it without its callback.</summary>
    public static void Close()
    {
        if (UIManager.GetUI(eUIType.Dialogue) is { IsOpen: true } window) UIManager.CloseUI(window);
    }

    public static void Blur(bool on)
    {
        if (CameraManager.instance != null && CameraManager.instance.DarkEffectLock) return;
        if (on && DesignConfig.RenderingConfig.Config.isConversationBlur_) RenderManager.ForceBlurOn();
        else RenderManager.ForceBlurOff();
    }

    // A step's children begin with it, and nothing waits for them.
    private static IEnumerator Steps(DialoguePack pack, uDialogue window)
    {
        foreach (var step in pack.Steps())
        {
            foreach (var child in step.childs) window.StartTask(child.Start(window));
            yield return step.Start(window);
        }
    }
}
