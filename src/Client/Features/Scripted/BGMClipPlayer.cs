using System.Collections;
using Host;

/// <summary>The music of the place where the player is. The old piece fades away while the new one begins.</summary>
[Pending("introductions, and a piece that goes on where it was left")]
public class BGMClipPlayer : QelSingleton<BGMClipPlayer>
{
    private const float FadeTime = 1;

    private static Host.SoundVoice? playing;

    static BGMClipPlayer() => World.OnReset(static () => playing = null);

    /// <summary>A piece by its name or path; the one that plays already goes on.</summary>
    public static void Play(string path, bool linked = false)
    {
        if (path.Length == 0 || path.Equals("none", StringComparison.OrdinalIgnoreCase)) return;
        string name = "bgm/" + path[(path.LastIndexOf('/') + 1)..];
        if (playing is { Playing: true } && playing.Clip.Name == name) return;
        var before = playing;
        playing = Sounds.Play(name, volume: 0, loop: true);
        Qel.CoroutineSystem.Play(CoChange(before, playing));
    }

    [Pending("music lists")]
    public static void Next() => Pending.Note();

    public static void Stop()
    {
        playing?.Stop();
        playing = null;
    }

    public static void Clear() => Stop();

    private static IEnumerator CoChange(Host.SoundVoice? before, Host.SoundVoice? after)
    {
        float loudest = before?.Volume ?? 0;
        try
        {
            for (float passed = 0; passed < FadeTime; passed += Clock.UnscaledDelta)
            {
                if (before is not null) before.Volume = loudest * (1 - passed / FadeTime);
                if (after is not null) after.Volume = passed / FadeTime;
                yield return null;
            }
        }
        finally
        {
            before?.Stop();
            if (after is not null) after.Volume = 1;
        }
    }
}
