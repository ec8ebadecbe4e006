using System.Collections;
using Host;
using Qel.Shared;

/// <summary>Loads and runs the packs of scripted scenes.</summary>
[Pending("scripted scenes")]
public class GameTriggerManager : QelScenelet
{
    /// <summary>The names of the loaded packs.</summary>
    public List<string> packList = [];

    public static GameTriggerManager? Instance { get; private set; }

    [Pending("scripted scenes")]
    public void Release() => Pending.Note();

    [Pending("scripted scenes")]
    public IEnumerator LoadGameTrigger(string name, DungeonType dungeonType)
    {
        Pending.Note();
        yield break;
    }

    [Pending("scripted scenes")]
    public void StartGameTrigger(string name) => Pending.Note();
}
