using Host;
using Qel.Consts;
using Qel.Shared;
using static HeroScreens;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>A line of a hero's values, with what a step of growth makes of it.</summary>
public class uHeroStatus_ChangeSlot : uHeroStatus_Slot, ILook
{
    [Ui] private QelText statusChange_;
    [Ui] private SceneObject arrow_;

    private bool isResult_;

    public string Change { get => statusChange_.text; set => statusChange_.text = value; }

    Box ILook.Look() => Line(Picture("next", 20).As(out arrow_), Value(out statusChange_).Tint(QelColor.UpDeltaColor).Width(84));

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
        Preview(heroId, statusType, hero => GetValue(hero, level, hero.Evolve, hero.Rank, statusType));

    public void SetChangeRank(long heroId, StatusType statusType, int rank) =>
        Preview(heroId, statusType, hero => GetValue(hero, hero.Level, hero.Evolve, rank, statusType));

    public void SetChangeEvolve(long heroId, StatusType statusType, int evolve, int level) =>
        Preview(heroId, statusType, hero => GetValue(hero, level, evolve, hero.Rank, statusType));

    public void SetChangeAwake(long heroId, StatusType statusType, Hero awakeHero) =>
        Preview(heroId, statusType, _ => GetValue(awakeHero, awakeHero.Level, awakeHero.Evolve, awakeHero.Rank, statusType));

    private void Preview(long heroId, StatusType statusType, Func<Hero, float> after)
    {
        if (HeroOf(heroId) is not { } hero) return;
        Init(hero, statusType);
        Change = Number(after(hero));
    }
}
