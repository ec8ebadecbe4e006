using Host;
using Qel.Shared;

/// <summary>The red dot of a button: lit while there is something new behind it.</summary>
[Pending("red dots")]
public class uNotification : QelScenelet
{
    /// <summary>The dot itself.</summary>
    [Set] public SceneObject? new_;

    [Pending("red dots")]
    public void Init() => Pending.Note();

    [Pending("red dots")]
    public void AutoRegist(TownContents content) => Pending.Note();
}
