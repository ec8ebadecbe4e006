using Host;
using Qel.Consts;
using Qel.Shared;
using static HeroScreens;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>A line of a hero's values, with what a step of growth makes of it. The bar says how far he is from his best; what is new shines
/// and runs up.</summary>
public partial class uHeroStatus_ChangeSlot : uHeroStatus_Slot, ILook
{
    private const float RunTime = 0.6f, NearlyBest = 0.95f;

    [Ui] protected QelText statusChange_;
    [Ui] protected SceneObject arrow_, bar_;
    [Ui] protected Image gain_, own_;

    private bool isResult_;
    private long shownHero;
    private float shown, goal, speed, best = 1;

    /// <summary>The other value is the one before a step that has been taken, so it stands before the arrow.</summary>
    public bool IsChangePast { get; set; }

    public string Change { get => statusChange_.text; set => statusChange_.text = value; }

    Box ILook.Look() => Lines();

    protected virtual Box Lines() => Column(
        Row(
                Label(out statusName_).Tint(Theme.Muted).Grow(),
                Note(out addValue_),
                Value(out statusValue_).Right(),
                Picture("next", 18).As(out arrow_),
                Value(out statusChange_).Sized(28f).Right()
            )
            .Tight()
            .Height(36),
        Filling(out gain_, QelColor.UpDeltaColor, out own_, Theme.Gold).Height(12).As(out bar_))
            .Flush().On("inset").Pad(12, 6).As(out background_);

    public override void Init(long heroId, StatusType statusType, eUIType uiType, bool isResult)
    {
        base.Init(heroId, statusType, uiType, isResult);
        isResult_ = isResult;
        if (HeroOf(heroId) is not { } hero) return;
        ActiveChange(true);
        if (CheckActiveChange(hero, uiType)) Change = Number(GetValue(hero, statusType, uiType, isResult));
    }

    public bool ActiveChange(bool isActive)
    {
        arrow_.SetActive(isActive);
        statusChange_.SceneObject.SetActive(isActive);
        return isActive;
    }

    public bool CheckActiveChange(Hero hero, eUIType uiType) => uiType switch
    {
        eUIType.lobby_HeroRankUp => ActiveChange(hero.Rank < HeroConst.MaxRank),
        eUIType.lobby_HeroLevelUp => ActiveChange(!hero.IsMaxLevel()),
        eUIType.lobby_HeroEvolve => ActiveChange(isResult_ || (hero.Evolve < HeroConst.MaxEvolve && hero.IsMaxLevel())),
        _ => false,
    };

    /// <summary>The value after the window's step; for a result the hero has it already.</summary>
    public static float GetValue(Hero hero, StatusType statusType, eUIType uiType, bool isResult) => (isResult, uiType) switch
    {
        (false, eUIType.lobby_HeroRankUp) => GetValue(hero, hero.Level, hero.Evolve, hero.Rank + 1, statusType),
        (false, eUIType.lobby_HeroLevelUp) => GetValue(hero, hero.Level + 1, hero.Evolve, hero.Rank, statusType),
        (false, eUIType.lobby_HeroEvolve) => GetValue(hero, 1, hero.Evolve + 1, hero.Rank, statusType),
        _ => GetValue(hero, hero.Level, hero.Evolve, hero.Rank, statusType),
    };

    public void SetChangeLevel(long heroId, StatusType statusType, int level) =>
        Preview(heroId, statusType, hero => GetValue(hero, level, hero.Evolve, hero.Rank, statusType),
            hero => GetValue(hero, HeroConst.GetMaxLevel(hero.Evolve, hero.Upgrade), hero.Evolve, hero.Rank, statusType));

    public void SetChangeRank(long heroId, StatusType statusType, int rank) =>
        Preview(heroId, statusType, hero => GetValue(hero, hero.Level, hero.Evolve, rank, statusType),
            hero => GetValue(hero, hero.Level, hero.Evolve, HeroConst.MaxRank, statusType));

    public void SetChangeEvolve(long heroId, StatusType statusType, int evolve, int level) =>
        Preview(heroId, statusType, hero => GetValue(hero, level, evolve, hero.Rank, statusType), hero =>
        {
            int stars = Math.Max(evolve, hero.Evolve);
            return GetValue(hero, HeroConst.GetMaxLevel(stars, hero.Upgrade), stars, hero.Rank, statusType);
        });

    /// <summary>What he can become as another unit without ranks, with his skills and all that he wears but the costume.</summary>
    public void SetChangeUnit(Hero hero, int unit, StatusType statusType)
    {
        float after = AtHighestLevel(unit, 0);
        Preview(hero.HeroId, statusType, _ => after, _ => after, AtHighestLevel(hero.HeroUnit, hero.Rank));

        float AtHighestLevel(int who, int rank)
        {
            var status = new StatusCalculator();
            int level = HeroConst.GetMaxLevel(HeroConst.MaxEvolve, hero.Upgrade);
            status.CalcHeroStatus(who, level, HeroConst.MaxEvolve, rank, 0, hero.Gears, hero.Skills);
            return status[statusType];
        }
    }

    protected override void OnFrame()
    {
        if (shown == goal) return;
        float step = speed * QelTime.DeltaTime;
        shown = Math.Abs(goal - shown) <= step ? goal : shown + Math.Sign(goal - shown) * step;
        Draw();
    }

    /// <param name="limit">The most that steps of this kind can bring him to, which fills the bar.</param>
    private void Preview(long heroId, StatusType statusType, Func<Hero, float> other, Func<Hero, float> limit, float? from = null)
    {
        if (HeroOf(heroId) is not { } hero) return;
        float now = from ?? GetValue(hero, hero.Level, hero.Evolve, hero.Rank, statusType);
        var (before, after) = IsChangePast ? (other(hero), now) : (now, other(hero));
        (statusName_.text, addValue_.text) = (Utill.GetOptionString(statusType, AttackTypeOf(hero.BattleType)), "");
        SetValue(before, statusType);
        best = Math.Max(1, Math.Max(limit(hero), Math.Max(before, after)));
        // Where nothing rises, the bar is about how much he can still reach in this way.
        bar_.SetActive(ActiveChange(after != before) || !IsChangePast && before < best * NearlyBest);
        statusChange_.Color = after > before ? QelColor.UpDeltaColor : Theme.Cream;
        if (IsChangePast || shownHero != heroId) shown = before;
        (shownHero, goal) = (heroId, after);
        speed = Math.Abs(goal - shown) / RunTime;
        own_.Fill = Math.Min(before, after) / best;
        Draw();
    }

    private void Draw() => (gain_.Fill, Change) = (shown / best, Number(shown));
}

/// <summary>A line for little room at the side: the name stands over its values.</summary>
public class uHeroStatus_NarrowSlot : uHeroStatus_ChangeSlot
{
    protected override Box Lines() => Column(
        Row(Label(out statusName_).Sized(Letters.Small).Tint(Theme.Muted).Grow(), Note(out addValue_)).Tight().Height(18),
        Row(Value(out statusValue_), Picture("next", 16).As(out arrow_), Value(out statusChange_).Sized(25f)).Tight().Left().Height(28),
        Filling(out gain_, QelColor.UpDeltaColor, out own_, Theme.Gold).Height(10).As(out bar_))
            .Flush().On("inset").Pad(12, 5).As(out background_);
}
