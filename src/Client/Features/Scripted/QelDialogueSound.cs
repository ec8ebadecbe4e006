using Host;

[Pending("voices of dialogues")]
public class QelDialogueSound : QelSingleton<QelDialogueSound>;
