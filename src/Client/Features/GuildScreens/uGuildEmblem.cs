/*
 * Holds a scenelet marked as pending, whose Init does no more than call Pending.Note.
 */
using Host;

[Pending("guild emblems")]
public class uGuildEmblem : QelUIScenelet
{
    [Pending("guild emblems")]
    public void Init() => Pending.Note();
}
