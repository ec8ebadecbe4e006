using Host;

/// <summary>Where a place has one of its rounds, and the way there.</summary>
public class BattleRoundPositionInfo : QelScenelet
{
    [Set] private Transform? centerPosition_;
    [Set] private List<BattleObjectPositionInfo> heroPositionInfos_ = [];

    public Transform CenterPosition => centerPosition_ != null ? centerPosition_ : Transform;
    public List<BattleObjectPositionInfo> HeroPositionInfos => heroPositionInfos_;
    public List<BattlePassagePoint> BattlePassagePoints { get; } = [];

    protected override void OnStart() => OnRefresh();

    public void OnRefresh()
    {
        BattlePassagePoints.Clear();
        foreach (var child in Transform.Children) BattlePassagePoints.AddRange(child.GetComponents<BattlePassagePoint>().Take(1));
    }
}

public class BattlePassagePoint : QelScenelet
{
    [Set] private bool isTeleportPoint_;

    public bool IsTeleportPoint => isTeleportPoint_;
}
