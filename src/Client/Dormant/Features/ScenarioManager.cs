public enum ScenarioPropertyKey
{
    None, DungeonIndex, ChapterIn, BattleStart, BattleEnd, RoundStart, RoundEnd, BattleEntrance, Contents_Maze = 20,
}

/// <summary>A dialogue with the situation in which it is due. Its children are due only after it, and one without a dialogue only holds
/// them.</summary>
public sealed class ScenarioData
{
    public sealed record Condition(ScenarioPropertyKey key, int value);

    public int id_;
    public List<Condition> conditionList_ = [];
    public string dialogueName_ = "";
    public List<int> childs = [];
}

public sealed class ScenarioPack
{
    public List<ScenarioData> scenarioList_ = [];
    public List<int> rootScenario_ = [];
}

/// <summary>Chooses the dialogue that suits the situation, and plays each only once.</summary>
public sealed class ScenarioManager(ScenarioPack? scenarioPack_)
{
    public const string ASSET_PATH = "scenario/scenariodata";

    private readonly Dictionary<ScenarioPropertyKey, int> property_ = [];
    private readonly HashSet<int> finishDialogue_ = [];

    public static ScenarioManager LoadScenario() => new(ScriptFiles.Load<ScenarioPack>(ASSET_PATH));

    public void ClearProperty() => property_.Clear();
    public void AddProperty(ScenarioPropertyKey key, int value) => property_.Add(key, value);

    /// <summary>The callback hears of the dialogue's end, or at once that none is due.</summary>
    /// <returns>The name of the one that it has started.</returns>
    public string? StartScenarioEvent(Action? finishCallback)
    {
        var due = FirstDue(scenarioPack_?.rootScenario_ ?? []);
        if (due != null) finishDialogue_.Add(due.id_);
        DialogueManager.PlayDialogue(due == null ? null : DialogueManager.OpenDialogue(due.dialogueName_), finishCallback);
        return due?.dialogueName_;
    }

    private ScenarioData? FirstDue(List<int> ids) =>
        ids.Select(id => scenarioPack_!.scenarioList_.Find(scenario => scenario.id_ == id))
            .OfType<ScenarioData>()
            .Where(scenario =>
                scenario.conditionList_.TrueForAll(wanted => property_.TryGetValue(wanted.key, out int value) && value == wanted.value)
            )
            .Select(scenario =>
                scenario.dialogueName_.Length > 0 && !finishDialogue_.Contains(scenario.id_) ? scenario : FirstDue(scenario.childs)
            )
            .FirstOrDefault(static found => found != null);
}
