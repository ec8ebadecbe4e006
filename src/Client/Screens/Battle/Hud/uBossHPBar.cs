using System.Collections;
using System.Numerics;
using Host;
using Qel.Shared;
using QelNotify.Battle;
using static Host.Alignment;
using static HudLooks;
using Times = GlobalVariable.BossSpawnProcess;

/// <summary>The bar of a boss at the top of the screen. It fills up when the boss enters.</summary>
[Template("uis/kor/battle/bosshpbar")]
public partial class uBossHPBar : uBaseHPBar, ILook
{
    // The first icons stand beside the name, and only what has no room there below the bar.
    private const int MAX_CCICON_COUNT = 19, BesideName = 8;
    private const float IconSize = 22, NameWidth = 232, Height = 68;

    // The boss's face breaks out of the frame.
    private const float SealSize = 92, FaceSize = 96, FromLeft = 86, BarsWidth = 492 - FromLeft, BarHeight = 30;

    private static readonly Color trail = Color.Hex("FFD98A");

    // The bar shakes from what an ultimate does, and from what is as much.
    private const float ShakeTime = 0.4f, ShakeSize = 9, Shakes = 5;

    // The least loss that sparks, as a share of the bar: where many strike at once, sparks would never end.
    private const float LeastSparked = 0.01f;

    [Set] private QelText hpValue_ = null!;
    [Set] private SceneObject infinityObj_ = null!, plate_ = null!;
    [Set] private Transform tip_ = null!;
    [Set] private Image face_ = null!;

    private readonly HudEffect filling = new(GlintManager.eEffectTag.BossHPEffect), filled = new(GlintManager.eEffectTag.BossHPEffectEnd),
        struck = new(GlintManager.eEffectTag.BossHPHit);
    private bool isHideUI_;
    private float playTime_, maxHpRate_ = 1, sparkedAt;
    private StepTask? task_, shake;
    private (int Left, int Whole) health;

    protected override Color TrailColor => trail;

    public bool IsInfinityView { get; set; }

    /// <param name="maxHpRate">Where the filling ends.</param>
    public void Init(float playTime, bool isHideUI, float maxHpRate)
    {
        (playTime_, isHideUI_, maxHpRate_) = (playTime, isHideUI, maxHpRate);
        sparkedAt = 1;
        hpValue_.SceneObject.OverEffects();
        Anchor(FindBoss(), 0);
        ShowFace(BattleMonster.BoosMonster is { SkinTable: { } skin } ? $"{skin.Icon}" : null);
    }

    public override void SetHPProgressBar(float value)
    {
        StopDirection();
        // Under a shield the same health takes up less of the bar.
        bool isLost = value < Value && !(BattleMonster.BoosMonster is { HP: var now } && now == health.Left);
        if (isLost && (Value - value > LeastSparked || LeadingAct.IsUltimate)) Shake();
        if (isLost) ShowLoss(Value, value);
        Move(value, isLost);
        MoveTip();
        if (!isLost || value > sparkedAt - LeastSparked) return;
        sparkedAt = value;
        Play(struck);
    }

    public void SetHpValue(int hp, int maxHp)
    {
        bool isEndless = BattleContents.Current is DungeonType.WorldRaid or DungeonType.Guild_Raid;
        infinityObj_.SetActive(isEndless);
        hpValue_.Show(!isEndless);
        health = (hp, maxHp);
        ShowHealth();
    }

    public void StopDirection()
    {
        if (task_ is null) return;
        StopTask(task_);
        task_ = null;
        Fill(1);
        filling.Hide();
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(510).Height(Height);
        var plate = plate_ = Plate(all, nameof(plate_), "boss").SceneObject;
        var row = Layer(plate, "row");
        Part<uBattleBossName>(Node(row, "name").At(UpperLeft, FromLeft + 2, 6, NameWidth, 26));
        var groove = Plate(plate, "groove", "gauge").At(LowerLeft, FromLeft, 6, BarsWidth, BarHeight).SceneObject;
        DesignBars(groove);
        DesignLosses(groove);
        tip_ = Node(progressHPBar_.SceneObject, nameof(tip_)).At(MiddleLeft, -20, 0, 40, 40).Transform;
        hpValue_ = Looks.Edge(Words(groove, nameof(hpValue_), 20, Color.White), 4);
        infinityObj_ = Icon(groove, nameof(infinityObj_), "endless", -6).SceneObject.Hidden();
        var seal = Plate(plate, "seal", "boss-seal").At(MiddleLeft, -12, 2, SealSize, SealSize);
        seal.Type = ImageType.Simple;
        face_ = Icon(seal.SceneObject, nameof(face_)).At(MiddleCenter, 0, 6, FaceSize, FaceSize);
        Part<uBattleBossIcon>(Node(plate, "kind").At(LowerLeft, 52, -10, 34, 34));
        var beside = Node(row, "ccIconGrid_").At(UpperLeft, FromLeft + 4 + NameWidth, 7 + IconSize, 0, 0);
        DesignIcons(beside, BesideName, BesideName, IconSize);
        const int Others = MAX_CCICON_COUNT - BesideName;
        DesignIcons(Node(plate, "others").At(UpperLeft, FromLeft, Height + 2 + IconSize, 0, 0), Others, Others, IconSize);
        return look;
    }

    protected override void OnCreated()
    {
        Listen<BossHPBarShow>(_ =>
        {
            StopDirection();
            if (IsActiveAndEnabled) task_ = StartTask(FillUp(playTime_));
            else Fill(1);
        });
        Listen<BattleHideUI>(message =>
        {
            if (isHideUI_ = message.isHideUI) HideEffects();
        });
        Listen<SkillAffectNotify>(message =>
        {
            if (BattleContents.Current is not (DungeonType.Raid or DungeonType.Guild_Raid or DungeonType.WorldRaid)) return;
            if (anchoredObject_ == null) anchoredObject_ = FindBoss();
            OnSkillAffectNotify(message);
        });
    }

    protected override void OnDisabled()
    {
        StopDirection();
        HideEffects();
        chunk_.Show(false);
        lost_.Show(false);
        kept = null;
        plate_.Rect.AnchoredPosition = default;
    }

    private void Shake()
    {
        if (!IsActiveAndEnabled) return;
        if (shake is not null) StopTask(shake);
        var rect = plate_.Rect;
        shake = StartTask(
            During(ShakeTime, t => rect.AnchoredPosition = new Vector2(1, 0.4f) * (ShakeSize * (1 - t) * MathF.Sin(t * Shakes * MathF.Tau)))
        );
    }

    private void ShowFace(string? unit) => face_.ShowPicture(unit != null ? IconAtlases.Face(unit) : null);

    private static ZORBattleObject? FindBoss() =>
        BattleMonsterManager.instance is { } monsters
            ? monsters.AliveObjects.Find(static unit => unit is BattleMonster { IsBoss: true })
            : null;

    private IEnumerator FillUp(float seconds)
    {
        Play(filling);
        yield return During(seconds, Fill);
        filling.Hide();
        Play(filled);
        yield return new WaitSeconds(Times.hpBarEndWaitTime_);
        task_ = null;
    }

    // While the bar fills up, too: what counted up would seem to heal him, or to be lost when the first blow falls.
    private void ShowHealth() => hpValue_.text = $"{Utill.GetNumericString(health.Left)} / {Utill.GetNumericString(health.Whole)}";

    private void Fill(float share)
    {
        SetAll(share * maxHpRate_);
        progressHPBar_.SetProgressColor(Color.Lerp(Times.initColor_, Danger, share));
        MoveTip();
    }

    private void MoveTip() => tip_.SceneObject.Rect.AnchoredPosition = new(Value * progressHPBar_.Width, 0);

    private void Play(HudEffect effect)
    {
        if (!isHideUI_ && IsActiveAndEnabled) effect.Play(tip_);
    }

    private void HideEffects()
    {
        filling.Hide();
        filled.Hide();
        struck.Hide();
    }
}

public class uBattleBossName : Component, ILook
{
    [Set] private QelText bossNameString_ = null!;

    public void SetName(string name) => bossNameString_.text = name;
    public void UnRegist() => ListenNoMore();
    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all);
        bossNameString_ = Words(all, nameof(bossNameString_), 19, Theme.Gold, MiddleLeft);
        return look;
    }

    protected override void OnCreated() => Listen<BossSpawn>(boss => SetName(boss.bossName ?? ""));
}

public class uBattleBossIcon : Component, ILook
{
    public enum BossType { Normal, Last, Raid, Max }

    [Set] private Image[] icons_ = [];

    public BossType BossIconType
    {
        get;
        set => SetType(field = value);
    } = BossType.Max;

    public void SetType(BossType type)
    {
        for (int i = 0; type != BossType.Max && i < icons_.Length; i++) icons_[i].Show(i == (int)type);
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all);
        icons_ = [.. ((string[])["skull", "crown", "claw"]).Select(icon => Icon(all, icon, icon))];
        SetType(BossType.Normal);
        return look;
    }

    protected override void OnCreated() => Listen<BossSpawn>(boss => BossIconType = (BossType)boss.bossType);
}
