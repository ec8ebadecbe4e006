using System.Numerics;
using Host;
using static HudLooks;

/// <summary>A line with a point for each round, along which the party's marker moves.</summary>
[Template("uis/kor/battle/battlestageprogress")]
public class uBattleStageProgress : Component, ILook
{
    private const float Approach = 0.1f;

    [Set] private UIRect checker_ = null!;
    [Set] private UIProgressbar passed_ = null!;

    private readonly List<uBattleStageProgress_Point> pointList_ = [];
    private int currentStageCount_ = -1;

    private float Width => SceneObject.Rect.Width;

    public void InitProgress() => InitProgress(Qel.Logics.Battle.instance.GetRoundCount());

    internal void InitProgress(int rounds)
    {
        for (int i = pointList_.Count + 1; i <= rounds; i++)
        {
            var point = UIManager.CreateUIObject<uBattleStageProgress_Point>(Transform)!;
            point.Init(Width / rounds, i, isEnd: i == rounds);
            pointList_.Add(point);
        }
        checker_.SetAsLastSibling();
        currentStageCount_ = -1;
        MoveTo(0);
    }

    public void PassProgress() =>
        currentStageCount_ = Math.Min(BattleSystem.BattleGame.Instance!.BattleInfo.roundIdx, pointList_.Count - 1);
    public void BattleStart() => PassProgress();

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(190).Height(6);
        passed_ = Gauge(all, nameof(passed_), Theme.Gold);
        checker_ = Icon(all, nameof(checker_), "helmet").At(Alignment.MiddleLeft, -13, 0, 26, 26).Rect;
        return look;
    }

    protected override void OnCreated() => Listen<QelNotify.Battle.GameActionEvent>(step =>
    {
        if (step.ID == BattleSystem.Actions.Game.IDs.RoundMove) PassProgress();
    });

    protected override void OnFrame()
    {
        if (currentStageCount_ < 0) return;
        float at = checker_.AnchoredPosition.X, way = Width * (currentStageCount_ + 1) / pointList_.Count - at;
        if (way * way >= 0.1f) MoveTo(at + way * Approach);
    }

    private void MoveTo(float x) => (checker_.AnchoredPosition, passed_.Value) = (new Vector2(x, 0), x / Width);
}

[Template("uis/kor/battle/battlestageprogress_point")]
public class uBattleStageProgress_Point : Component, ILook
{
    [Set] private SceneObject passPoint_ = null!, endPoint_ = null!;

    public void Init(float gap, int index, bool isEnd)
    {
        SceneObject.At(Alignment.MiddleLeft, index * gap - 12, 0, 24, 24);
        passPoint_.SetActive(!isEnd);
        endPoint_.SetActive(isEnd);
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(24).Height(24);
        (passPoint_, endPoint_) = (Icon(all, nameof(passPoint_), "orb", 3).SceneObject, Icon(all, nameof(endPoint_), "flag").SceneObject);
        return look;
    }
}
