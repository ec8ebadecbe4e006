using System.Numerics;
using BattleSystem;
using BattleSystem.Conditions.Actor;
using Host;
using Qel.Shared;
using static HudLooks;

/// <summary>A number or a word that flies from a unit. It stays with whom it belongs to and goes back to the pool by itself.</summary>
[Template("uis/kor/battle/damagefont")]
public partial class uDamage : QelScenelet, ILook
{
    private const int MissText = 2015, DodgeText = 2016, MissedText = 60199870;
    private const float fixedMoveValue_ = 10;

    /// <summary>How far above its point of the world a number begins.</summary>
    public const float OverPoint = 46;

    // Blows at one target are one number while it is so young; usual and critical ones only when they have one attacker.
    private const float AddsUpWithin = 0.25f, TicksAddUpWithin = 0.5f;

    // So much of what others have done may lie on whoever must be seen.
    private const float MayTouch = 0.2f;

    private const float SizeOfMissed = 0.6f, SizeOfOthers = 0.6f, SizeOfQuiet = 0.4f, Edge = 2.2f;
    private const float SizeOfClimax = 1, SizeOfClimaxes = 0.85f;

    // What an ultimate does is always the largest number, however little it is.
    private const float LeastOfClimax = 1.25f, MostOfOthers = 1.1f;
    private const int MostAtOnce = 2, MostOnGiant = 3;

    // Between the feet and the point over the head: below the face of a hero.
    private const float OnBody = 0.2f;

    // Whoever stands far away has smaller ones, or they would hide him.
    private const float FullSizeFrom = 130, Smallest = 0.75f;

    // Over a giant's head there is no room for numbers, and further away they would be taken for those of others: they lie on the edge of
    // his body, on the side from which he is struck.
    private const float BesideGiant = 0.3f, FarBesideGiant = 1.9f, UpGiant = 0.5f, HighestAtGiant = 2.2f;

    private const float FromPictureEdge = 8, OverPanels = 168;

    // His number may be so old when he takes the lead.
    private const float Late = 0.4f, LateSkill = 0.8f, ReadShort = 0.25f;

    // Whoever's turn has come may lead a frame or two later.
    private const float Waits = 0.12f;

    // What leads is never small beside what others do.
    private const float LeastOfLeader = 0.78f;

    // Of what doesn't lead. What has led goes when the next one is to be read.
    private const float Pale = 0.65f, Stays = 0.7f, Fades = 0.85f, Longest = 1.3f;

    // When a boss strikes with all his might, the numbers of others wait.
    private const float Hush = 0.4f, LeastRead = 0.2f;

    // Whoever has struck is seen beside the number, and what goes on hurting by its icon. It is as large beside small ones, and a head
    // looks out of its ground.
    private const float GroundSize = 32, FaceSize = 28, FaceUp = 3, FromFace = 1, Free = 4, IconSize = 24;

    [Set] private QelText damageText_ = null!;
    [Set] private Image own_ = null!, foes_ = null!, face_ = null!;
    [Set] private CanvasGroup alphaCanvas_ = null!;
    [Set] private UIRect moveRt_ = null!;

    private DamagePlotter.PlotterInfo? flight;
    private Vector3 damageWorldPositon_, seenAt, claimedAt;
    private Vector2 start, size, claimed;
    private float time, age, duration, side, scale = 1, weight = 1;
    private ZORBattleObject? struck, striker;
    private int sum;
    private eDamageResultType kind;
    private bool isCritical, isTick, flewLeft, onGiant, isQuiet, isOfClimax, isHealSeen;

    public static void Damage(
        ZORBattleObject battleObject,
        int damage,
        eDamageResultType damageType,
        bool isCritical,
        bool isLeft,
        string damageUseName,
        ImageFont imageFontType,
        bool isSkillDamage,
        ZORBattleObject? attacker = null,
        bool isTick = false
    )
    {
        if (damageType == eDamageResultType.Invincible || DamagePlotter.instance is not { } plotter) return;
        bool isOthers = attacker is { BattleActor: { Param: not null, IsOfOtherParty: true } };
        if (BattleMode.IsRaid && (isOthers || battleObject.BattleActor.IsOfOtherParty)) return;
        bool isWord = damageType is eDamageResultType.Miss or eDamageResultType.Dodged;
        bool isMine = battleObject.IsTeam(BattleSystem.BattleActor.Team.My);
        bool isUltimate = isSkillDamage
            && !isTick
            && attacker is BattleHero { SkillManager.ExecuteSkill.SkillTable.eSkillDivision: SkillDirection.Ultimate };
        // A skill that has missed everybody has met nobody.
        bool isMet = damageType != eDamageResultType.Heal && !(isSkillDamage && damageType == eDamageResultType.Miss);
        if (attacker != null && !isTick && isMet) attacker.LandBlow(isSkillDamage, battleObject);
        float wait = attacker != null && !isTick ? plotter.WaitOf(attacker) : 0;
        // Who casts already may still have a plain blow on its way.
        bool isLate =
            damageType != eDamageResultType.Heal
            && attacker != null
            && (isSkillDamage ? attacker.StrikesLateAt(battleObject) : plotter.Leading == attacker);
        bool isQuiet = isTick || attacker == null || isLate || wait == 0 && attacker.Loudness < 1;
        bool isDeed = attacker != null && !isTick && !isWord && damageType != eDamageResultType.Heal;
        if (isDeed) plotter.Remember(battleObject, new(attacker!, damage, isCritical, isSkillDamage, (float)Clock.Time), !isQuiet);
        if (isQuiet && damageType != eDamageResultType.Heal) damageUseName = DamagePlotter.Usual;
        else if (isUltimate) damageUseName = DamagePlotter.Ultimate;
        if (isDeed && !isQuiet) battleObject.LosesAt = (float)Clock.Time + wait + Arrives(attacker);
        bool isOfClimax = isUltimate && isDeed && KindOf(damageType) == eDamageResultType.Damage && plotter.Climax == attacker;
        if (isDeed && plotter.Climax == attacker && plotter.Flying.Find(one => one.IsWhole(attacker!, battleObject)) is { } whole)
        {
            // Whatever an ultimate does to somebody is one number, and nothing else that he does meanwhile takes its place.
            if (isOfClimax) whole.Add(damage);
            return;
        }
        isOfClimax &= !isQuiet;
        if (!isWord)
        {
            var colour = ColorOf(damageType, imageFontType, isCritical || isOfClimax, isMine);
            foreach (var one in plotter.Flying)
            {
                if (!one.Continues(battleObject, attacker, KindOf(damageType), isCritical, isTick, isQuiet, colour)) continue;
                if (isCritical && !one.isCritical) one.BecomeCritical(plotter.Find(damageUseName), colour);
                if (isUltimate) one.FlyAs(plotter.Find(damageUseName));
                one.Add(damage);
                return;
            }
        }
        if (
            !MakeRoom(plotter, battleObject, damage, damageType, isTick ? null : attacker, isQuiet)
            || BattleOverlays.Take<uDamage>() is not { } number
        )
            return;
        number.scale = isOthers ? SizeOfOthers : isQuiet ? SizeOfQuiet : isOfClimax ? SizeOfUltimate(attacker!) : SizeOn(battleObject);
        (number.isOfClimax, number.flewLeft) = (isOfClimax, isLeft);
        number.isQuiet = isQuiet;
        number.weight = isWord || damageType == eDamageResultType.Heal ? 1 : plotter.Weigh(damage, isMine, isNew: true);
        number.Init(
            PlaceAt(battleObject, isLeft, isOfClimax),
            damage,
            damageType,
            isCritical,
            isMine,
            isLeft,
            damageUseName,
            imageFontType,
            battleObject,
            attacker,
            isTick
        );
        (number.striker, number.sum) = (attacker, isWord ? 0 : damage);
        number.kind = KindOf(damageType);
        number.isCritical = isCritical;
        number.isTick = isTick;
        number.EndHidden();
        if (isSkillDamage && !isTick && attacker is BattleMonster { IsBoss: true }) plotter.Loudest = (attacker, (float)Clock.Time + Hush);
        else if (attacker != plotter.Loudest.Unit)
            number.time = MathF.Min(-wait - Arrives(attacker), (float)Clock.Time - plotter.Loudest.Until);
    }

    /// <summary>The blow that ends the fight is read alone, also if nobody had led with it.</summary>
    internal static void ShowLast(ZORBattleObject fallen, in ZORBattleObject.Stroke stroke)
    {
        var plotter = DamagePlotter.instance!;
        for (int i = plotter.Flying.Count - 1; i >= 0; i--) plotter.Flying[i].Leave();
        string way = stroke.IsCritical ? plotter.apply_Critical_Dmg_ : plotter.apply_Damage_Atk_;
        Damage(fallen, stroke.Damage, eDamageResultType.Damage, stroke.IsCritical, false, way, default, stroke.IsSkill, stroke.By);
    }

    /// <summary>A boss has struck ground on which nobody stood.</summary>
    internal static void TellMiss(Vector3 ground, ZORBattleObject by)
    {
        if (BattleOverlays.Take<uDamage>() is not { } word) return;
        (word.scale, word.weight, word.isQuiet, word.isOfClimax) = (SizeOfMissed, 1, false, false);
        word.Init(ground, 0, eDamageResultType.Miss, false, false, false, DamagePlotter.Ultimate, default);
        word.damageText_.text = MissedText.zorSystemString();
        word.Dress();
        (word.striker, word.sum, word.kind) = (by, 0, eDamageResultType.Damage);
        (word.isCritical, word.isTick) = (false, false);
    }

    // A number waits for what strikes.
    private static float Arrives(ZORBattleObject? attacker) => attacker != null ? attacker.PagesFly : 0;

    // Of what the player's own heroes lose only the latest is seen, or it would hide them, and of what each has struck too. Where so many
    // fly already, a blow of the same moment joins the latest, and a later one takes the place of the first.
    private static bool MakeRoom(
        DamagePlotter plotter,
        ZORBattleObject target,
        int damage,
        eDamageResultType damageType,
        ZORBattleObject? attacker,
        bool isQuiet
    )
    {
        int count = 0;
        uDamage? first = null, latest = null;
        if (attacker != null && plotter.Flying.Find(one => one.Shows(target, attacker, damageType)) is { } last) last.Leave();
        foreach (var one in plotter.Flying)
        {
            if (!ReferenceEquals(one.struck, target) || one.kind != KindOf(damageType) || one.isQuiet != isQuiet) continue;
            if (count++ == 0) first = one;
            latest = one;
        }
        if (count < (isQuiet ? 1 : MostOn(target))) return true;
        if (first!.age <= AddsUpWithin && latest!.sum > 0)
        {
            latest.Add(damage);
            return false;
        }
        first.Leave();
        return true;
    }

    /// <summary>What his last blow has done goes when he begins something else.</summary>
    public static void EndOf(ZORBattleObject attacker)
    {
        var flying = DamagePlotter.instance!.Flying;
        for (int i = flying.Count - 1; i >= 0; i--)
        {
            if (flying[i] is not { isQuiet: false } one || one.striker != attacker) continue;
            if (one.age > LeastRead) one.Leave();
            else one.Whisper();
        }
    }

    // Below the panels and on giants there may be no other room, and what drifts there is stopped by the panels.
    private void EndHidden(bool older = false)
    {
        // What is quiet or has been read takes nothing away from what is read now or next.
        bool isRead = !isQuiet && !IsOfAnother;
        // Of all whom an ultimate strikes one reads what it does to them.
        bool Gives(uDamage other) =>
            (other.isQuiet || isRead && other.time >= 0 && !(isOfClimax && other.isOfClimax))
            && (!older || other.age > age)
            && Hides(other);
        if (DamagePlotter.instance!.Flying.Find(Gives) is { } hidden) hidden.Leave();
    }

    private bool Hides(uDamage other) =>
        other != this
        && BattleOverlays.PlaceOf(seenAt) is { } here
        && BattleOverlays.PlaceOf(other.seenAt) is { } there
        && Vector2.LessThanAll(Vector2.Abs(here + claimed - there - other.claimed), (size + other.size) / 4);

    private bool IsWhole(ZORBattleObject attacker, ZORBattleObject target) => isOfClimax && striker == attacker && struck == target;

    /// <summary>Whether it says what an ultimate has done to this one.</summary>
    internal bool IsOfUltimateOn(ZORBattleObject target) => isOfClimax && time >= 0 && struck == target;

    private bool Shows(ZORBattleObject target, ZORBattleObject attacker, eDamageResultType type) =>
        struck == target && striker == attacker && !isTick && kind == KindOf(type);

    /// <summary>How many blows at a unit are seen at a time.</summary>
    internal static int MostOn(ZORBattleObject unit) =>
        FootEffects.Suit(unit) ? MostOnGiant
        : unit.IsTeam(BattleSystem.BattleActor.Team.My) ? 1
        : MostAtOnce;

    private static float SizeOn(ZORBattleObject unit) =>
        BattleOverlays.PlaceOf(BattleOverlays.Above(unit), unit) is { } head
        && BattleOverlays.PlaceOf(BattleOverlays.Below(unit), unit) is { } foot
        && !FootEffects.Suit(unit)
            ? Math.Clamp((head.Y - foot.Y) / FullSizeFrom, Smallest, 1)
            : 1;

    // Where it strikes several, each has one, and they need room beside each other.
    private static float SizeOfUltimate(ZORBattleObject caster) => caster.MeantFor.Count > 1 ? SizeOfClimaxes : SizeOfClimax;

    private static Vector3 PlaceAt(ZORBattleObject unit, bool isLeft, bool isGreat)
    {
        if (CameraManager.instance is not { } rig || !FootEffects.Suit(unit))
        {
            var head = BattleOverlays.Above(unit);
            return head with { Y = float.Lerp(BattleOverlays.Below(unit).Y, head.Y, OnBody) };
        }
        float size = unit.Transform.WorldScale.Y, high = MathF.Min(unit.Height * size * UpGiant, HighestAtGiant);
        // An ultimate strikes several: his is further from theirs.
        var aside = rig.MainCamera.Transform.Right * (isLeft != isGreat ? 1 : -1);
        float apart = unit.ModelData.radius_ * size * (isGreat ? FarBesideGiant : BesideGiant);
        return unit.Transform.Position + aside * apart + new Vector3(0, high, 0);
    }

    public void Init(
        Vector3 pos,
        int damage,
        eDamageResultType damageType,
        bool isCritical,
        bool isHero,
        bool isLeft,
        string damageUseName,
        ImageFont imageFontType,
        ZORBattleObject? over = null,
        ZORBattleObject? by = null,
        bool ticks = false
    )
    {
        End();
        bool isWord = damageType is eDamageResultType.Miss or eDamageResultType.Dodged;
        if (ticks)
            ShowCause(BattleSprites.GetBuffDebuffIcon(imageFontType));
        else
            ShowCause(
                !isQuiet && !isWord && damageType != eDamageResultType.Heal && by is { SkinTable: { } skin } && by != over
                    ? IconAtlases.Face($"{skin.Icon}")
                    : null,
                by
            );
        struck = over;
        onGiant = over != null && FootEffects.Suit(over);
        var plotter = DamagePlotter.instance!;
        damageText_.text =
            isWord ? (damageType == eDamageResultType.Miss ? MissText : DodgeText).zorSystemString() : Written(damage, damageType);
        damageText_.Color = isWord ? Shield : ColorOf(damageType, imageFontType, isCritical || isOfClimax, isHero);

        flight = plotter.Find(damageUseName);
        if (flight is null) QelDebug.LogWarning("[[uDamage]] not found: " + damageUseName);
        flight ??= plotter.Find(DamagePlotter.Usual)!;
        if (damageUseName == DamagePlotter.Sector) isLeft = Dice.Range(0, 2) == 0;
        side = isLeft && damageUseName is DamagePlotter.Sector or DamagePlotter.Backward ? -1 : 1;
        (damageWorldPositon_, time, age, duration) = (seenAt = pos, 0, 0, plotter.GetDuration(damageUseName));

        Dress();
        plotter.Flying.Add(this);
        start = FreePlace(damageUseName);
        (claimedAt, claimed) = (pos, start);
        (slides, lies, isSeen, isHealSeen) = (default, default, false, false);
        plotter.EnqueueFontUIInfo(claimedAt, claimed, size);
        Draw(flight);
    }

    // Beside the usual size of its letters. What others do is small, however much it is and however often it adds up.
    private float Scale =>
        isQuiet ? scale * MathF.Min(weight, 1)
        : isOfClimax ? scale * MathF.Max(weight, LeastOfClimax)
        : Math.Clamp(scale * weight, LeastOfLeader, MostOfOthers);

    private bool StandsOnBar => isQuiet && !onGiant && struck is { HPBar.IsActiveAndEnabled: true };

    // On a giant what is quiet stays on his body: further up it would belong to nobody. Of all others it stands on their bars.
    private Vector2 FreePlace(string flightName) =>
        onGiant && isQuiet ? default
        : StandsOnBar && BattleOverlays.PlaceOf(seenAt) is { } unit ? struck!.HPBar!.OnEnd(size) - unit - new Vector2(0, OverPoint)
        : onGiant ? DamagePlotter.instance!.GetPos(flightName, seenAt, default, size)
        : StandsOverBar ? OverBar(isNew: true)
        : DamagePlotter.instance!.GetPos(flightName, seenAt, new(0, -OverPoint), size);

    private Vector2 InPicture(Vector2 place, float swells = 1)
    {
        float half = BattleOverlays.Size.X / 2;
        if (BattleOverlays.PlaceOf(seenAt) is not { } unit || isQuiet && MathF.Abs(unit.X) > half) return place;
        place.Y = MathF.Min(place.Y, BattleOverlays.Ceiling - size.Y / 2 - OverPoint - unit.Y);
        if (isOfClimax) place.Y = MathF.Max(place.Y, OverPanels + size.Y / 2 - BattleOverlays.Size.Y / 2 - OverPoint - unit.Y);
        float middle = unit.X + place.X, over = MathF.Abs(middle) + swells * size.X / 2 + FromPictureEdge - half;
        return over > 0 ? place - new Vector2(MathF.CopySign(over, middle), 0) : place;
    }

    private void ShowHealed()
    {
        isHealSeen = true;
        if (struck is not { IsDead: false, BattleActor.Param: not null }) return;
        float share = sum / (float)Math.Max(1, struck.MaxHP);
        if (struck.HPBar != null) struck.HPBar.ShowHealed(share);
        var screen = UIManager.GetUI<uBattleMain>(eUIType.battle_mainUI);
        if (screen != null && screen.PanelOf(struck) is { } panel) panel.ShowHealed(share);
    }

    private static string Written(int amount, eDamageResultType type) =>
        type == eDamageResultType.Heal ? $"+{amount}" : amount.ToString();

    private static bool IsDeep(Color colour) => 0.3f * colour.R + 0.6f * colour.G + 0.1f * colour.B < 0.65f;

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
        moveRt_ = Node(Node(all, "overBar").At(Alignment.MiddleCenter, 0, OverPoint, 0, 0), nameof(moveRt_))
            .At(Alignment.MiddleCenter, 0, 0, 240, 40)
            .Rect;
        alphaCanvas_ = moveRt_.SceneObject.AddComponent<CanvasGroup>();
        damageText_ = Words(moveRt_.SceneObject, nameof(damageText_), 38).Unbounded();
        own_ = Ground(nameof(own_), "face-own");
        foes_ = Ground(nameof(foes_), "face-foe");
        face_ = Icon(moveRt_.SceneObject, nameof(face_)).At(Alignment.MiddleCenter, 0, 0, FaceSize, FaceSize);
        return look;

        Image Ground(string name, string picture)
        {
            var ground = Plate(moveRt_.SceneObject, name, picture).At(Alignment.MiddleCenter, 0, 0, GroundSize, GroundSize);
            ground.Type = ImageType.Simple;
            return ground;
        }
    }

    protected override void OnLateFrame()
    {
        if (flight is null) return;
        if (isQuiet && IsOfLeader) Speak();
        Draw(flight);
        if (kind == eDamageResultType.Heal && Taken != null && !isHealSeen) ShowHealed();
        age += QelTime.DeltaTime;
        // It stays until the next one is to be read.
        float next = time + QelTime.DeltaTime;
        // It has been read when the words of the victory come.
        bool isRead = isOfClimax && ElbowRoom.TellsWin && !ElbowRoom.HoldsLastBlow;
        if (isRead) next = MathF.Max(next, duration * Fades);
        bool isLatest = !isQuiet && striker != null && DamagePlotter.instance!.IsLatest(striker);
        // That of an ultimate grows until its last hit.
        bool grows = isOfClimax && striker != null && DamagePlotter.instance!.Climax == striker;
        bool stays = !isRead && next > duration * Stays && (grows || age < Longest && isLatest);
        if (!stays) time = next;
        if (time > duration || time >= Waits && IsOfAnother || IsOver) Leave();
    }

    protected override void OnDestroyed()
    {
        End();
        base.OnDestroyed();
    }

    // What others have done while the last one led would seem to be of the next, and what he has done himself of his next blow.
    private bool IsOver =>
        DamagePlotter.instance is { Told: not null } numbers
        && (
            isQuiet
                ? (float)Clock.Time - numbers.LeadsSince < age - LeastRead
                : striker != null && time >= 0 && (numbers.IsOfLastBlow(striker, age) || IsOfLastSkill(numbers, striker))
        );

    // His next one began while this was hardly to be seen.
    private bool IsOfLastSkill(DamagePlotter numbers, ZORBattleObject by) =>
        age > ReadShort && by.StrikesLate && (float)Clock.Time - numbers.BegunBy(by) < age;

    // What arrives while he casts belongs to the blow before.
    private bool IsOfLeader =>
        !isTick
        && sum > 0
        && kind == eDamageResultType.Damage
        && striker != null
        && DamagePlotter.instance is { } numbers
        && (
            numbers.Leading == striker
                ? age < LateSkill && striker.HasStruck && numbers.BegunBy(striker) < (float)Clock.Time - age
                : age < Late && numbers.Blow is ({ } by, { } prey) && by == striker && prey == struck && !numbers.IsComing(by)
        );

    private bool IsOfAnother => !isQuiet && striker is { Loudness: < 1 };

    // Whoever has struck just before he leads is read too.
    private void Speak()
    {
        isQuiet = false;
        scale = SizeOn(struck!);
        ShowCause(striker!.SkinTable is { } skin ? IconAtlases.Face($"{skin.Icon}") : null, striker);
        time = 0;
        var plotter = DamagePlotter.instance!;
        plotter.DequeueFontUIInfo(claimedAt, claimed, size);
        Dress();
        start = FreePlace(DamagePlotter.Usual);
        plotter.EnqueueFontUIInfo(claimedAt, claimed, size);
    }

    // It would seem to be of what he begins now.
    private void Whisper()
    {
        (isQuiet, scale) = (true, SizeOfQuiet);
        ShowCause(null);
        var plotter = DamagePlotter.instance!;
        // However hard it was, it is small now, and soon gone.
        FlyAs(plotter.Find(DamagePlotter.Usual));
        time = MathF.Max(time, duration / 2);
        plotter.DequeueFontUIInfo(claimedAt, claimed, size);
        Dress();
        plotter.EnqueueFontUIInfo(claimedAt, claimed, size);
    }

    private void Leave()
    {
        End();
        Qel.PoolSystem.At().Push(this);
    }

    private void End()
    {
        if (flight is not null && DamagePlotter.instance != null)
        {
            DamagePlotter.instance.DequeueFontUIInfo(claimedAt, claimed, size);
            DamagePlotter.instance.Flying.Remove(this);
        }
        (flight, struck, striker) = (null, null, null);
    }

    // What a shield took and what was healed aren't losses.
    private static eDamageResultType KindOf(eDamageResultType type) =>
        type is eDamageResultType.Heal or eDamageResultType.Protected ? type : eDamageResultType.Damage;

    private bool Continues(
        ZORBattleObject target,
        ZORBattleObject? attacker,
        eDamageResultType kindOfNext,
        bool isNextCritical,
        bool ticks,
        bool isNextQuiet,
        Color colour
    )
    {
        if (!ReferenceEquals(struck, target) || sum == 0 || isTick != ticks || isQuiet != isNextQuiet || kind != kindOfNext) return false;
        if (ticks) return age <= TicksAddUpWithin && damageText_.Color == colour;
        return age <= AddsUpWithin && (isQuiet || ReferenceEquals(striker, attacker));
    }

    /// <summary>It strikes anew with the sum.</summary>
    private void Add(int damage)
    {
        var plotter = DamagePlotter.instance!;
        plotter.DequeueFontUIInfo(claimedAt, claimed, size);
        damageText_.text = Written(sum += damage, kind);
        if (kind != eDamageResultType.Heal && struck != null) weight = plotter.Weigh(sum, struck.IsTeam(BattleSystem.BattleActor.Team.My));
        time = MathF.Min(time, 0);
        Dress();
        plotter.EnqueueFontUIInfo(claimedAt, claimed, size);
    }

    private void BecomeCritical(DamagePlotter.PlotterInfo? look, Color colour)
    {
        if (look is null) return;
        FlyAs(look);
        isCritical = true;
        damageText_.Color = colour;
    }

    private void FlyAs(DamagePlotter.PlotterInfo? look)
    {
        if (look is not null) (flight, duration) = (look, look.duration_);
    }

    private void Dress()
    {
        float usual = Scale * flight!.ac_Scale.Evaluate(duration / 2);
        // Those of others are many and small.
        damageText_.Style = isQuiet ? LetterStyle.Bold : LetterStyle.Great;
        // Deep letters are lost on brown and on red unless their edge is light.
        var edge = damageText_.SceneObject.GetComponent<Outline>()!;
        (edge.Color, edge.Width) = (IsDeep(damageText_.Color) ? Theme.Cream : Theme.Ink, Edge / usual);
        size = usual * new Vector2(damageText_.PreferredWidth, damageText_.FontSize);
        bool isFace = own_.Enabled || foes_.Enabled;
        float wide = isFace ? GroundSize : IconSize, room = face_.Enabled ? wide + FromFace : 0;
        damageText_.Rect.AnchoredPosition = new(room / usual / 2, 0);
        foreach (var part in (ReadOnlySpan<Image>)[own_, foes_, face_])
        {
            part.Rect.AnchoredPosition = new Vector2(-(size.X + FromFace) / 2, part == face_ && isFace ? FaceUp : 0) / usual;
            part.Rect.LocalScale = new((isFace ? 1 : IconSize / FaceSize) / usual);
        }
        size = new(size.X + room, MathF.Max(size.Y, face_.Enabled ? wide + Free : 0));
    }

    private void ShowCause(Sprite? picture, ZORBattleObject? whose = null)
    {
        bool isFace = picture is not null && whose != null, isFoe = isFace && whose!.IsTeam(BattleSystem.BattleActor.Team.Enemy);
        face_.ShowPicture(picture);
        (own_.Enabled, foes_.Enabled) = (isFace && !isFoe, isFoe);
    }

    private void Draw(DamagePlotter.PlotterInfo curves)
    {
        // Only what leads strikes.
        float strikes = curves.ac_Scale.Evaluate(isQuiet ? duration / 2 : time);
        moveRt_.LocalScale = new(Scale * strikes);
        if (struck is { BattleActor.Param: not null }) seenAt = PlaceAt(struck, flewLeft, isOfClimax);
        var drift = new Vector2(side * curves.ac_x.Evaluate(time), curves.ac_y.Evaluate(time)) * fixedMoveValue_;
        if (StandsOnBar) (start, drift) = (FreePlace(DamagePlotter.Usual), default);
        else if (StandsOverBar) (start, drift) = (OverBar(), default);
        else if (isOfClimax && AtGiant() is { } free) (start, drift) = (free, default);
        slides *= 1 - MathF.Min(1, SlidePace * QelTime.DeltaTime);
        Claim(InPicture(start + slides + drift));
        if (time >= 0 && !StandsOverBar && IsCovered)
        {
            start = OtherRoom() - drift;
            Claim(InPicture(start + drift));
            EndHidden();
        }
        if (onGiant && !isQuiet && time >= 0) EndHidden(older: true);
        // It is larger when it strikes.
        moveRt_.AnchoredPosition = InPicture(claimed, MathF.Max(1, strikes / curves.ac_Scale.Evaluate(duration / 2)));
        bool isLeft = isQuiet && (StandsBesideLarge || IsAstray || IsOnOthers || HealsAside || IsBesideUltimate || IsOnStage);
        isSeen = time >= 0 && !IsOfAnother && BattleOverlays.Follow(this, seenAt) && !isLeft && (StandsOverBar || !IsCovered);
        if (BattleOverlays.PlaceOf(seenAt) is { } place)
            lies = new(place.X + claimed.X - size.X / 2, place.Y + claimed.Y + OverPoint - size.Y / 2, size.X, size.Y);
        alphaCanvas_.Alpha = isSeen ? (isQuiet ? Pale : 1) * curves.ac_Alpha.Evaluate(time) : 0;
    }

    // What others have done is left out while a large number stands on the same body.
    private bool StandsBesideLarge =>
        DamagePlotter.instance!.Flying.Exists(one => !one.isQuiet && one.time >= 0 && ReferenceEquals(one.struck, struck));

    // It would seem to be of what leads.
    private bool IsOnStage =>
        DamagePlotter.instance is { Told: { } told } numbers
        && (isTick && numbers.Leading != null || struck == told || struck == numbers.Blow.Prey || told.MeantFor.Contains(struck));

    // Whoever gets it by the way sees it on his bar; a number would ask who has helped him.
    private bool HealsAside => kind == eDamageResultType.Heal && DamagePlotter.instance is { Told: not null };

    // Or they would seem to be what the ultimate does.
    private static bool IsBesideUltimate =>
        DamagePlotter.instance is { Leading: BattleHero { SkillManager.ExecuteSkill.SkillTable.eSkillDivision: SkillDirection.Ultimate } };

    // Its owner has fallen, or has leapt away from it.
    private bool IsAstray =>
        struck is { IsDead: true }
        || !onGiant
            && struck is { HPBar: { } bar }
            && BattleOverlays.PlaceOf(seenAt) is { } place
            && !(bar.IsSeen && bar.IsBeside(place + claimed + new Vector2(0, OverPoint), size));

    // Small as it is, it would tell of another one. Its owner's bar shows it too.
    private bool IsOnOthers =>
        !onGiant
        && BattleOverlays.PlaceOf(seenAt) is { } place
        && (
            ElbowRoom.ShareOnStage(lies) > MayTouch
            || uHPBar.IsAt(place + claimed + new Vector2(0, OverPoint), size, own: struck != null ? struck.HPBar : null)
        );

    // By words that have come since.
    private bool IsCovered =>
        BattleOverlays.PlaceOf(seenAt) is { } place && BattleOverlays.IsRead(place + claimed + new Vector2(0, OverPoint), size);

    private Vector2 OtherRoom()
    {
        var plotter = DamagePlotter.instance!;
        plotter.DequeueFontUIInfo(claimedAt, claimed, size);
        var free = FreePlace(isOfClimax ? DamagePlotter.Ultimate : DamagePlotter.Usual);
        plotter.EnqueueFontUIInfo(claimedAt, claimed, size);
        return free;
    }

    // Its place goes with it, so that the next one keeps off where it is now.
    private void Claim(Vector2 place)
    {
        var plotter = DamagePlotter.instance!;
        plotter.DequeueFontUIInfo(claimedAt, claimed, size);
        (claimedAt, claimed) = (seenAt, place);
        plotter.EnqueueFontUIInfo(claimedAt, claimed, size);
    }
}
