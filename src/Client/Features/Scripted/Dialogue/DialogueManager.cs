using Host;

[Pending("dialogues")]
public static class DialogueManager
{
    public static void PlayDialogue(string name, Action? finishCallback)
    {
        Pending.Note();
        finishCallback?.Invoke();
    }
}
