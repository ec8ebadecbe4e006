using System.Collections;

/// <summary>A task that a tool steps by hand, outside the game's frames.</summary>
public class EditorCoroutine
{
    private IEnumerator? enumerator_;

    public bool IsComplete => enumerator_ is null;

    public static EditorCoroutine Start(IEnumerator task) => new() { enumerator_ = task };

    public static void Stop(EditorCoroutine? runner) => runner?.Stop();

    public void Stop() => enumerator_ = null;

    public void update()
    {
        if (enumerator_?.MoveNext() == false) Stop();
    }
}
