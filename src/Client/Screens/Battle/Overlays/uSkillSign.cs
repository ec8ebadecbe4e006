using System.Numerics;
using BattleSystem;
using Host;
using static HudLooks;
using ActionId = BattleSystem.Actions.Actor.IDs;

/// <summary>The icon of a skill on the bar of whoever has begun it, until it takes effect: blue for the player's side, red for
/// enemies.</summary>
[Template("uis/kor/battle/skillsign")]
public class uSkillSign : QelScenelet, ILook
{
    /// <summary>With the tail.</summary>
    public const float Height = 48;

    internal const float Width = 42;
    internal const float IconSize = 30, Smallest = 0.7f;
    private const float IconFromTop = 6;

    // Long enough to be read, even if the blow falls at once.
    private const float Least = 0.7f, FadeTime = 0.05f, Pop = 0.12f;

    // Between the casting and the skill itself a unit may think for a moment.
    private const float Pause = 0.1f;

    // Whose head reaches up to the panels has it right beside that. In heights of his body.
    private const float Beside = 0.2f;

    // Of a plain blow.
    private const float PlainSize = 0.9f;

    [Set] private Image icon_ = null!, own_ = null!, foes_ = null!;
    [Set] private CanvasGroup group_ = null!;

    private ZORBattleObject? owner;
    private uHPBar? bar;
    private float age, restsFor, leavesAt;
    private int skillIndex;
    private bool isPlain;

    /// <summary>Only that of whoever leads is.</summary>
    internal bool IsSeen { get; private set; }

    /// <summary>Whether this still shows that skill of that unit.</summary>
    public bool Shows(ZORBattleObject unit, int skill = 0) => owner == unit && !isPlain && (skill == 0 || skill == skillIndex);

    /// <summary>Whether the skill still has to take effect.</summary>
    public bool IsUnderWay => float.IsPositiveInfinity(leavesAt);

    /// <summary>Whether it belongs to a plain blow of that unit.</summary>
    public bool ShowsBlow(ZORBattleObject unit) => owner == unit && isPlain;

    /// <param name="isPlain">A plain blow's is smaller and stays as long as it <see cref="Lasts"/>.</param>
    public void Begin(ZORBattleObject unit, SkillTable skill, bool isPlain = false)
    {
        this.isPlain = isPlain;
        (owner, bar, skillIndex) = (unit, unit.HPBar, skill.Index);
        age = 0;
        restsFor = 0;
        leavesAt = float.PositiveInfinity;
        if (bar != null) bar.Bear(this);
        if (bar != null && !isPlain) bar.Word = null;
        bool isFoe = unit.IsTeam(BattleSystem.BattleActor.Team.Enemy);
        own_.Show(!isFoe);
        foes_.Show(isFoe);
        if (UIManager.GetUI(eUIType.battle_mainUI) is { Icon: { } icons }) icons.At(skill.SkillIconFolder).Get(skill.Picture(), icon_);
        Draw();
    }

    /// <summary>The bar may move after this has found its place beside it.</summary>
    internal void GoWith(Vector2 way) => SceneObject.Rect.AnchoredPosition += Vector2.Round(way);

    /// <summary>The skill has taken effect.</summary>
    public void End() => leavesAt = MathF.Min(leavesAt, MathF.Max(age, Least));

    public void Lasts(bool stays) => leavesAt = stays ? float.PositiveInfinity : MathF.Min(leavesAt, age - FadeTime);

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(Width).Height(Height);
        group_ = all.AddComponent<CanvasGroup>();
        own_ = Ground(nameof(own_), "sign-own");
        foes_ = Ground(nameof(foes_), "sign-foe");
        icon_ = Icon(all, nameof(icon_)).At(Alignment.UpperCenter, 0, IconFromTop, IconSize, IconSize);
        return look;

        Image Ground(string name, string picture)
        {
            var ground = Plate(all, name, picture);
            ground.Type = ImageType.Simple;
            return ground;
        }
    }

    protected override void OnDisabled()
    {
        IsSeen = false;
        BattleOverlays.Reads(SceneObject.Rect, false);
        if (bar != null) bar.Lose(this);
        (owner, bar) = (null, null);
    }

    protected override void OnLateFrame()
    {
        age += QelTime.DeltaTime;
        var numbers = DamagePlotter.instance;
        bool isTold = numbers != null && owner != null && owner.Bears(this) && (numbers.Leading == owner || numbers.HasTurn(owner));
        if (!isPlain && isTold && age > leavesAt) leavesAt = age;
        if (owner is not { IsDead: false, BattleActor.Param: not null } || age > leavesAt + FadeTime)
        {
            Qel.PoolSystem.At().Push(this);
            return;
        }
        restsFor = IsBusy(owner) ? 0 : restsFor + QelTime.DeltaTime;
        if (restsFor > Pause && !isPlain) End();
        Draw();
    }

    private static bool IsBusy(ZORBattleObject unit) => unit.Threatens || unit.BattleActor.Machine.Current?.Id is ActionId.SkillCasting
        or ActionId.ActiveSkill
        or ActionId.UltimateSkill
        or ActionId.UltimateSkillEvent
        or ActionId.PassiveSkill
        or ActionId.Attack;

    private void Draw()
    {
        // While another one leads only his is seen. Of ground that still warns its mark tells.
        bool isOver = !isPlain && DamagePlotter.instance is { Blow.By: { } striker } && striker == owner;
        // When the words of the victory come nothing that he begins has a target.
        isOver |= ElbowRoom.TellsWin && !ElbowRoom.HoldsLastBlow;
        group_.Alpha = owner!.Leads && !isOver ? Math.Clamp((leavesAt + FadeTime - age) / FadeTime, 0, 1) : 0;
        // He may have begun a plain blow since, whose sign has gone.
        if (group_.Alpha > 0 && bar != null && bar.Sign != this) bar.Bear(this);
        Transform.LocalScale = new(MathF.Min(1, Smallest + age / Pop) * (isPlain ? PlainSize : 1));
        if (PlaceOf(owner) is { } place) SceneObject.Rect.AnchoredPosition = Vector2.Round(place);
        else group_.Alpha = 0;
        if (IsSeen == group_.Alpha > 0) return;
        IsSeen = !IsSeen;
        BattleOverlays.Reads(SceneObject.Rect, IsSeen);
    }

    // On the end of his bar; of whoever has none over his head, wherever his movement takes that.
    private static Vector2? PlaceOf(ZORBattleObject unit)
    {
        if (unit.HPBar is { IsActiveAndEnabled: true, SignsPlace: { } end }) return end;
        if (BattleOverlays.PlaceOf(BattleOverlays.Above(unit), unit) is not { } top) return null;
        if (unit is BattleHero && ElbowRoom.AreaOf(unit) is { } body) top.Y = MathF.Max(top.Y, body.Top);
        if (!BattleSystem.BattleMode.IsRaid && unit is BattleMonster && ElbowRoom.HeadOf(unit) is var (head, _)) top = head;
        float highest = BattleOverlays.CeilingAt(top.X, Width) - Height;
        // Hardly any of his head is under it as long as there is some room over it.
        if (top.Y > highest && BattleOverlays.PlaceOf(unit.Transform.Position, unit) is { } foot)
            top.X += ((highest - foot.Y) * Beside + Width / 2) * Math.Clamp((top.Y - highest) / Height - 1, 0, 1);
        return new(top.X, MathF.Min(top.Y, highest) + Height / 2);
    }
}
