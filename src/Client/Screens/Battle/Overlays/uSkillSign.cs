using System.Numerics;
using BattleSystem;
using Host;
using static HudLooks;
using ActionId = BattleSystem.Actions.Actor.IDs;
using FootEffects = BattleSystem.Conditions.Actor.FootEffects;

/// <summary>The icon of a skill over the head of whoever has begun it, until it takes effect: blue for the player's side, red for
/// enemies.</summary>
[Template("uis/kor/battle/skillsign")]
public class uSkillSign : QelScenelet, ILook
{
    /// <summary>With the tail.</summary>
    public const float Height = 48;

    private const float Width = 42, IconSize = 30, IconFromTop = 6;

    // Long enough to be read, even if the blow falls at once.
    private const float Least = 0.7f, FadeTime = 0.05f, Pop = 0.12f;

    // Between the casting and the skill itself a unit may think for a moment.
    private const float Pause = 0.1f;

    // A giant's head reaches up to the panels, so his stands right beside it. In heights of his body.
    private const float BesideGiant = 0.2f;

    private const float Pace = 12;

    // It would be in the way of everything if it changed sides with each step of others.
    private const float KeepsSide = 0.2f;

    // Of a plain blow.
    private const float PlainSize = 0.9f;

    private const float Apart = 10;

    [Set] private Image icon_ = null!, own_ = null!, foes_ = null!;
    [Set] private CanvasGroup group_ = null!;

    private ZORBattleObject? owner;
    private uHPBar? bar;
    private float age, restsFor, leavesAt, chosenAt;
    private int skillIndex;
    private bool isPlain;

    // Of the bar: -1 for the left, 0 above it.
    private int side;
    private Vector2 away;

    /// <summary>Whether it takes up the room above the bar.</summary>
    public bool IsAbove => side == 0;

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
        chosenAt = 0;
        restsFor = 0;
        leavesAt = float.PositiveInfinity;
        side = 0;
        if (bar != null) bar.Sign = this;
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
        if (bar != null && bar.Sign == this) bar.Sign = null;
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

    private static bool IsBusy(ZORBattleObject unit) => unit.BattleActor.Machine.Current?.Id is ActionId.SkillCasting
        or ActionId.ActiveSkill
        or ActionId.UltimateSkill
        or ActionId.UltimateSkillEvent
        or ActionId.PassiveSkill
        or ActionId.Attack;

    private void Draw()
    {
        // While another one leads only his is seen. Of ground that still warns its mark tells.
        bool isOver = !isPlain && DamagePlotter.instance is { Blow.By: { } striker } && striker == owner;
        group_.Alpha = owner!.Leads && !isOver ? Math.Clamp((leavesAt + FadeTime - age) / FadeTime, 0, 1) : 0;
        Transform.LocalScale = new(MathF.Min(1, 0.7f + age / Pop) * (isPlain ? PlainSize : 1));
        if (PlaceOf(owner) is { } place) SceneObject.Rect.AnchoredPosition = Vector2.Round(place);
        else group_.Alpha = 0;
        if (IsSeen == group_.Alpha > 0) return;
        IsSeen = !IsSeen;
        BattleOverlays.Reads(SceneObject.Rect, IsSeen);
    }

    // Above the bar, whose tail leads to its owner; beside it only where there is no room or words are read.
    private Vector2? PlaceOf(ZORBattleObject unit)
    {
        if (BattleOverlays.PlaceOf(BattleOverlays.Above(unit), unit) is not { } head) return null;
        var own = unit.HPBar is { IsActiveAndEnabled: true } shown ? shown : null;
        var top = own != null ? own.Top : head;
        bool isGiant = FootEffects.Suit(unit);
        float highest = BattleOverlays.Ceiling - Height;
        // Hardly any of his head is under it as long as there is some room over it.
        if (isGiant && top.Y > highest && BattleOverlays.PlaceOf(unit.Transform.Position, unit) is { } foot)
            top.X += ((highest - foot.Y) * BesideGiant + Width / 2) * Math.Clamp((top.Y - highest) / Height - 1, 0, 1);
        bool hasRoomAbove = isGiant || top.Y <= highest;
        if ((age == 0 || age > chosenAt + KeepsSide) && (!IsFree(side) || side != 0 && IsFree(0)))
        {
            chosenAt = age;
            // In raids the boss is on the left, where it would be on him.
            int first = BattleMode.IsRaid || unit.IsTeam(BattleSystem.BattleActor.Team.Enemy) ? 1 : -1;
            side =
                own == null || IsFree(0) ? 0
                : IsFree(first) ? first
                : IsFree(-first) ? -first
                : IsUnread(first) ? first
                : IsUnread(-first) ? -first
                : hasRoomAbove ? 0
                : first;
        }
        var wanted = At(side) - top;
        away = age == 0 ? wanted : Vector2.Lerp(away, wanted, MathF.Min(1, Pace * QelTime.DeltaTime));
        return top + away;

        // On somebody else's body it would be taken for his, and close to the signs of his conditions for one of them.
        bool IsFree(int where) =>
            IsUnread(where) && (where == 0 || !uHPBar.IsAt(At(where), new(Width, Height), own: own) && (isGiant || !IsOverOthers(where)));

        bool IsUnread(int where) =>
            (where >= 0 || isGiant || !BattleMode.IsRaid)
            && (where != 0 || hasRoomAbove)
            && !BattleOverlays.IsRead(At(where), new(Width, Height), SceneObject.Rect);

        // Beside the bar it would be taken for that of whoever stands below it.
        bool IsOverOthers(int where) =>
            uHPBar.IsAt(At(where) - new Vector2(0, Height / 2), new(Width + Apart, 2 * Height), bodies: true, own);
        Vector2 At(int where)
        {
            var place =
                where == 0 ? top + new Vector2(0, Height / 2)
                : own != null ? own.NextTo(where < 0, Width)
                : top + new Vector2(where * Width, 0);
            return place with { Y = MathF.Min(place.Y, highest + Height / 2) };
        }
    }
}
