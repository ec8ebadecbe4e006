using BattleSystem.Util;
using Host;

namespace BattleSystem.Component;

/// <summary>The root of a level. Below it lies one group for each kind of mark, and below that the marks in their order.</summary>
public partial class LevelEventData : QelScenelet
{
    [Set] private BattleObjectPositionInfo? heroPositionInfo_;
    [Set] private BattleFormation? battleFormation_;
    [Set] private string[] gameTriggerName = [];
    [Set] private bool bossKill;
    [Set] private string bossCameraClip_ = "";
    [Set] private eAniPrefix bossEventAni_ = eAniPrefix.Max;
    private readonly Dictionary<int, List<LevelComponentBase>> componentDic_ = [];

    public BattleObjectPositionInfo? HeroPositionInfo => heroPositionInfo_;
    public BattleFormation? BattleFormation => battleFormation_;

    /// <summary>The scripted scenes that the set-up starts, in their order.</summary>
    public string[] GameTriggerName { get => gameTriggerName; set => gameTriggerName = value; }

    /// <summary>When the boss of the last round dies, all his company dies with him.</summary>
    public bool BossKillClear { get => bossKill; set => bossKill = value; }

    /// <summary>The movement of the camera that a scripted scene plays on the boss; empty for none.</summary>
    public string BossCameraClip => bossCameraClip_;

    /// <summary>How a monster with the tag "Boss" appears.</summary>
    public eAniPrefix BossEventAni => bossEventAni_;

    public static LevelEventData? FindLevelEventData() => SceneObject.FindFirst<LevelEventData>();

    public static LevelEventData CreateLevelEventData() =>
        FindLevelEventData() is { } found ? found : new SceneObject(nameof(LevelEventData)).AddComponent<LevelEventData>();

    public static LevelEventData GetLevelEventData() => CreateLevelEventData();

    public void SetHeroPositionInfo(BattleObjectPositionInfo? info)
    {
        heroPositionInfo_ = info;
        if (info != null) info.SceneObject.SetActive(false);
    }

    public void SetBattleFormation(BattleFormation? formation) => battleFormation_ = formation;

    public List<LevelComponentBase> GetComponentsById(int componentId) =>
        componentDic_.TryGetValue(componentId, out var found) ? found : componentDic_[componentId] = [];

    public int GetCountOfComponentsById(int componentId) => GetComponentsById(componentId).Count;

    /// <summary>Finds and numbers the marks.</summary>
    public void RefreshData()
    {
        componentDic_.Clear();
        foreach (var group in Transform.Children)
        {
            bool named = false;
            for (int i = 0; i < group.ChildCount; i++)
            {
                var component = group.GetChild(i).GetComponent<LevelComponentBase>();
                if (component == null) continue;
                if (!named) (group.Name, named) = (GroupName(component), true);
                component.Index = i + 1;
                component.Rename();
                GetComponentsById(component.GetId()).Add(component);
            }
        }
    }

    /// <summary>Adds a mark; it gets its number with the next refresh.</summary>
    public bool Regist(LevelComponentBase component)
    {
        component.Transform.SetParent(GetNode(GroupName(component)));
        GetComponentsById(component.GetId()).Add(component);
        return true;
    }

    public Transform GetNode(string nodeName)
    {
        var node = Transform.Find(nodeName);
        if (node != null) return node;
        node = CreateNode(nodeName);
        SortNodes();
        return node;
    }

    public Transform CreateNode(string nodeName)
    {
        var node = new SceneObject(nodeName).Transform;
        node.SetParent(Transform);
        return node;
    }

    public void SortNodes()
    {
        var nodes = Enumerable
            .Range(0, Transform.ChildCount)
            .Select(Transform.GetChild)
            .OrderBy(static node => node.Name, StringComparer.Ordinal);
        foreach (var node in nodes.ToArray()) node.SetAsLastSibling();
    }

    private static string GroupName(LevelComponentBase component) => $"{component.GetId()}.{component.GetName()}";
}
