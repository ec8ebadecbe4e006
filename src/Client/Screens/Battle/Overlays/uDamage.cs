using System.Numerics;
using BattleSystem.Conditions.Actor;
using Host;
using Qel.Shared;
using static HudLooks;

/// <summary>A number or a word that flies from a unit. It stays at its point of the world and goes back to the pool by itself.</summary>
[Template("uis/kor/battle/damagefont")]
public partial class uDamage : QelScenelet, ILook
{
    private const int MissText = 2015, DodgeText = 2016;
    private const float fixedMoveValue_ = 10;

    private const float OverBar = 34, OthersScale = 0.62f, OtherPartiesAlpha = 0.45f;

    // Room for a number's leap, as a share of its height.
    private const float LeapRoom = 1.2f;

    // The highest point of a number, in metres from the ground: over a giant's head there are panels.
    private const float Highest = 1.9f;

    [Set] private QelText damageText_ = null!;
    [Set] private CanvasGroup alphaCanvas_ = null!;
    [Set] private UIRect moveRt_ = null!;

    private DamagePlotter.PlotterInfo? flight;
    private Vector3 damageWorldPositon_;
    private Vector2 start, size;
    private float time, duration, side, scale = 1, strength = 1;

    internal ZORBattleObject? HitUnit { get; private set; }

    /// <summary>What it takes up of the screen, from its middle, while it is seen.</summary>
    internal Area? Seen =>
        alphaCanvas_.Alpha > 0 && SceneObject.ActiveInHierarchy
            ? new(Middle.X - size.X / 2, Middle.Y - size.Y / 2, size.X, size.Y)
            : null;

    private Vector2 Middle => SceneObject.Rect.AnchoredPosition + moveRt_.AnchoredPosition + new Vector2(0, OverBar);

    public static void Damage(
        ZORBattleObject battleObject,
        int damage,
        eDamageResultType damageType,
        bool isCritical,
        bool isLeft,
        string damageUseName,
        ImageFont imageFontType,
        bool isSkillDamage,
        ZORBattleObject? attacker = null
    )
    {
        if (damageType == eDamageResultType.Invincible || DamagePlotter.instance == null) return;
        if (BattleOverlays.Take<uDamage>() is not { } number) return;
        bool isOthers = BattleSystem.BattleMode.IsRaid && attacker is { BattleActor: { Param: not null, IsOfOtherParty: true } };
        (number.HitUnit, number.strength) = (battleObject, isOthers ? OtherPartiesAlpha : 1);
        number.scale = isOthers || attacker is { Loudness: < 1 } ? OthersScale : 1;
        var place = BattleOverlays.Above(battleObject);
        place.Y = MathF.Min(place.Y, battleObject.Transform.Position.Y + Highest);
        number.Init(
            FightPicture.Shown(place, battleObject),
            damage,
            damageType,
            isCritical,
            battleObject.IsTeam(BattleSystem.BattleActor.Team.My),
            isLeft,
            damageUseName,
            imageFontType
        );
    }

    public void Init(
        Vector3 pos,
        int damage,
        eDamageResultType damageType,
        bool isCritical,
        bool isHero,
        bool isLeft,
        string damageUseName,
        ImageFont imageFontType
    )
    {
        End();
        var plotter = DamagePlotter.instance!;
        bool isWord = damageType is eDamageResultType.Miss or eDamageResultType.Dodged;
        damageText_.text = isWord ? (damageType == eDamageResultType.Miss ? MissText : DodgeText).zorSystemString() : damage.ToString();
        damageText_.Color = isWord ? Shield : ColorOf(damageType, imageFontType, isCritical, isHero);

        flight = plotter.Find(damageUseName);
        if (flight is null) QelDebug.LogWarning("[[uDamage]] not found: " + damageUseName);
        flight ??= plotter.Find(DamagePlotter.Usual)!;
        if (damageUseName == DamagePlotter.Sector) isLeft = Dice.Range(0, 2) == 0;
        side = isLeft && damageUseName is DamagePlotter.Sector or DamagePlotter.Backward ? -1 : 1;
        (damageWorldPositon_, time, duration) = (pos, 0, plotter.GetDuration(damageUseName));

        size = scale * flight.ac_Scale.Evaluate(duration / 2) * new Vector2(damageText_.PreferredWidth, damageText_.FontSize * LeapRoom);
        start = plotter.GetPos(damageUseName, pos, Vector2.Zero, size);
        plotter.EnqueueFontUIInfo(pos, start, size);
        plotter.Flying.Add(this);
        Draw(flight);
    }

    public static Color ColorOf(eDamageResultType damageType, ImageFont font, bool isCritical, bool isHero)
    {
        var colors = DesignConfig.UIConfig.DamageColor;
        if (isCritical && damageType != eDamageResultType.Protected) return isHero ? colors.CriticalDamageMy : colors.CriticalDamageEnemy;
        font = damageType == eDamageResultType.Heal ? ImageFont.Healovertime : font == ImageFont.EvilBurn ? ImageFont.Burn : font;
        if (font is >= ImageFont.Invincible and <= ImageFont.Bleeding) return colors.GetTypeDamage(isHero, font - ImageFont.Protect);
        return isHero ? colors.NormalDamageMy : colors.NormalDamageEnemy;
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(10).Height(10);
        moveRt_ = Node(Node(all, "overBar").At(Alignment.MiddleCenter, 0, OverBar, 0, 0), nameof(moveRt_))
            .At(Alignment.MiddleCenter, 0, 0, 240, 40)
            .Rect;
        alphaCanvas_ = moveRt_.SceneObject.AddComponent<CanvasGroup>();
        damageText_ = Words(moveRt_.SceneObject, nameof(damageText_), 38).Unbounded();
        damageText_.Style = LetterStyle.Great;
        return look;
    }

    protected override void OnLateFrame()
    {
        if (flight is null) return;
        Draw(flight);
        if ((time += QelTime.DeltaTime) <= duration) return;
        End();
        Qel.PoolSystem.At().Push(this);
    }

    protected override void OnDestroyed()
    {
        End();
        base.OnDestroyed();
    }

    private void End()
    {
        if (flight is not null && DamagePlotter.instance is { } plotter)
        {
            plotter.DequeueFontUIInfo(damageWorldPositon_, start, size);
            plotter.Flying.Remove(this);
        }
        flight = null;
    }

    private void Draw(DamagePlotter.PlotterInfo curves)
    {
        alphaCanvas_.Alpha = BattleOverlays.Follow(this, damageWorldPositon_) ? strength * curves.ac_Alpha.Evaluate(time) : 0;
        moveRt_.LocalScale = new(scale * curves.ac_Scale.Evaluate(time));
        moveRt_.AnchoredPosition = start + new Vector2(side * curves.ac_x.Evaluate(time), curves.ac_y.Evaluate(time)) * fixedMoveValue_;
    }
}
