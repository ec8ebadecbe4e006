using Host;

[Pending("hero voices")]
public class QelSkillSound : QelSingleton<QelSkillSound>
{
    [Pending("hero voices")]
    public static void ClearLoadedList() => Pending.Note();
}
