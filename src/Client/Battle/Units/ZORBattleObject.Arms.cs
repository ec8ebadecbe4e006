using System.Numerics;
using BattleSystem;
using Host;
using Qel.Shared;

// From the first frame on which somebody leads until he strikes one sees with what: a spell gathers at the end of his staff, a blade
// gleams, an arrow waits, a creature's own fist or mouth glows, or what its spells consist of is before it.
public partial class ZORBattleObject
{
    // As shares of the height: where it is seen with what a creature strikes, and how large.
    private const float MiddleHeight = 0.5f, BeforeBody = 0.45f, ArmsSize = 0.62f, LeastArms = 0.85f, GreatestArms = 2;

    // It is shown anew before the last one has gone.
    private const float ArmsLast = 1.6f, ArmsGo = 0.06f;

    private Glint? arms;
    private string shownArms = "";
    private float armsSince, flewAt = float.NegativeInfinity;

    /// <summary>He leads, and what he leads with hasn't struck or left him yet. What a boss shoots doesn't end his threat.</summary>
    internal bool Gathers => (Threatens || !IsShotFlying) && IsOnHisWay;

    /// <summary>What he leads with has struck: he keeps the end of his blow until another one leads.</summary>
    internal bool HasStruck => DamagePlotter.instance is { } numbers && (numbers.Leading == this ? hasStruck : numbers.HasMet(this));

    // What he leads with hasn't struck yet.
    private bool IsOnHisWay
    {
        get
        {
            if (DamagePlotter.instance is not { } numbers || !HasActor || IsDead || numbers.Told != this) return false;
            if (numbers.Leading == this) return !hasArrived && (Aims || !hasStruck);
            return numbers.Blow is (var by, { IsDead: false } prey) && by == this && (DrawsAnew || !numbers.IsMet(prey));
        }
    }

    /// <summary>What the skill consists of with which a creature leads. Whoever tears does so with his skills too.</summary>
    internal string SpellMatter =>
        !BattleMode.IsRaid && Casts && this is BattleMonster && !StrokeEffects.Tears(ModelData.blow_)
            ? ModelData.matter_
            : "";

    // A staff glows from the first moment to the last.
    private bool Glows =>
        this is BattleHero
        && BattleType is BattleType.Magic or BattleType.Support
        && HasActor
        && !IsDead
        && DamagePlotter.instance is { Told: { } told }
        && told == this;

    private void ShowArms()
    {
        // An arrow leaves the string at once.
        bool hasShot = BattleType == BattleType.Shooter && Clock.Time < flewAt + ShotFlies;
        string wanted = Glows || IsOnHisWay && Gathers && !hasShot ? ChooseArms() : "";
        bool isShown = arms != null && arms.IsActiveAndEnabled && arms.battleObject_ == this;
        if (wanted == shownArms && (wanted.Length == 0 || isShown && Clock.Time < armsSince + ArmsLast)) return;
        if (isShown)
        {
            if (!Leads) arms!.Vanish();
            arms!.StopSmoothly(ArmsGo);
        }
        (arms, shownArms, armsSince) = (null, wanted, (float)Clock.Time);
        if (wanted.Length == 0) return;
        bool isHeld = wanted.StartsWith(StrokeEffects.Folder + StrokeEffects.Arms, StringComparison.Ordinal);
        bool isBook = wanted.StartsWith(StrokeEffects.Folder + StrokeEffects.Book, StringComparison.Ordinal);
        float tall = Height * Transform.WorldScale.Y;
        arms = GlintManager.SpawnEffectWithOption(
            ModelData,
            isHeld || isBook ? 1 : Math.Clamp(tall * ArmsSize, LeastArms, GreatestArms),
            wanted,
            true,
            isHeld ? eModelBone.Bip001_Prop1 : eModelBone.Dummy_Root,
            default,
            default,
            1,
            null
        );
        if (arms == null || isHeld) return;
        if (isBook)
        {
            arms.Transform.Position = PlaceOfTome();
            return;
        }
        // Its own matter is all around it, and so is what gathers in a body that throws itself.
        bool isAllOfIt = ModelData.blow_.StartsWith(StrokeEffects.Ram, StringComparison.Ordinal);
        isAllOfIt |= wanted == StrokeEffects.Named(StrokeEffects.Menace, ModelData.matter_);
        var way = isAllOfIt ? default : WayOfArms();
        float ahead = way == default ? 0 : Radius + BeforeBody;
        float high = ModelData.hover_ + tall * MiddleHeight;
        arms.Transform.Position = Transform.Position + way * ahead + new Vector3(0, high, 0);
        if (way != default) arms.Transform.Forward = way;
    }

    private Vector3 WayOfArms()
    {
        var prey =
            DamagePlotter.instance is { Blow.Prey: { } struck } ? struck
            : aimedAt.Count > 0 ? aimedAt[0]
            : null;
        return prey != null ? ElbowRoom.WayTo(this, prey) : default;
    }

    // A creature strikes with its body, and unless it tears, skills with what it consists of.
    private string ChooseArms()
    {
        bool isSkill = DamagePlotter.instance!.Leading == this, isFoe = IsTeam(BattleActor.Team.Enemy);
        if (this is BattleMonster)
        {
            bool byHand = (!isSkill || StrokeEffects.Tears(ModelData.blow_)) && WayOfArms() != default;
            string own = byHand || ModelData.matter_.Length == 0 ? ModelData.blow_ : ModelData.matter_;
            return own.Length == 0 || BattleMode.IsRaid ? "" : StrokeEffects.Named(StrokeEffects.Menace, own);
        }
        // Whoever helps or dares others calls.
        if (isSkill && call.Length > 0) return "";
        // A book opens before him, and stays there while its pages fly.
        if (isSkill && ReadsTome)
            return unseen != null ? StrokeEffects.Named(StrokeEffects.Book, "magic") : "";
        string side = isFoe ? StrokeEffects.Enemy : StrokeEffects.Own;
        string form =
            ModelData.blow_.Length > 0 ? ModelData.blow_
            : BattleType == BattleType.Support ? "light"
            : BattleType == BattleType.Magic ? ModelData.element_
            : $"{(BattleType == BattleType.Shooter ? "bow" : "blade")}_{side}";
        // What has left his staff goes on glowing there.
        return StrokeEffects.Named(Glows && (HasLetGo || !IsOnHisWay) ? StrokeEffects.Ember : StrokeEffects.Arms, form);
    }
}
