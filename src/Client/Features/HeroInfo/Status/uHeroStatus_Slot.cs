using Host;
using Qel.Consts;
using Qel.Shared;
using static HeroScreens;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>A line of a hero's values.</summary>
public class uHeroStatus_Slot : Component, ILook
{
    private const int RaisedRateText = 972, RaisedValueText = 973;

    [Ui] protected QelText statusName_, statusValue_, addValue_;
    [Ui] protected Image background_;

    /// <summary>The value isn't coloured when equipment adds to it.</summary>
    [Set] public bool isBaseValue_;

    /// <summary>The window that the line serves, which says what a step of growth is.</summary>
    public eUIType UIType { get; private set; } = eUIType.lobby_max;

    Box ILook.Look() => Line();

    protected Box Line(params ReadOnlySpan<Box?> more) =>
        Row([
                Label(out statusName_).Tint(Theme.Muted),
                Note(out addValue_).Tint(QelColor.UpDeltaColor).Grow(),
                Value(out statusValue_).Right(),
                .. more,
            ])
            .On("inset")
            .Padded()
            .Height(44)
            .As(out background_);

    /// <param name="isResult">The step has been taken, so the line shows the value before it.</param>
    public virtual void Init(long heroId, StatusType statusType, eUIType uiType, bool isResult)
    {
        if (HeroOf(heroId) is not { } hero)
        {
            Utill.ShowAlert("Not found Hero : " + heroId, null);
            return;
        }
        UIType = uiType;
        SetValue(isResult ? GetPrevValue(hero, statusType) : hero.GetStatusValue(statusType), statusType);
        (statusName_.text, addValue_.text) = (Utill.GetOptionString(statusType, AttackTypeOf(hero.BattleType)), "");
    }

    public void Init(Hero? hero, StatusType statusType)
    {
        if (hero is not null) Init(hero, statusType, hero.HeroUnit, hero.Level, hero.Evolve, hero.Rank, showBg: false);
    }

    public void Init(Hero hero, StatusType statusType, int unit, int level, int evolve, int rank, bool showBg)
    {
        float total = GetValue(hero, level, evolve, rank, statusType);
        float bonus =
            total
            - (
                statusType == StatusType.BattlePower
                    ? StatusCalculator.CalcBattlePoint(
                        hero.HeroUnit,
                        level,
                        evolve,
                        rank,
                        hero.SkinItemIndex,
                        null,
                        TableLogic.Instance,
                        hero.Skills
                    )
                    : StatusCalculator.GetBaseStatusValue(statusType, unit, level, evolve, rank)
            );
        statusName_.text = Utill.GetOptionString(statusType, AttackTypeOf(hero.BattleType));
        addValue_.text = bonus > 0 ? $"(+{Number(bonus)})" : "";
        if (bonus <= 0 || isBaseValue_) SetValue(total, statusType);
        else if (IsRate(statusType)) statusValue_.SetSystemString(RaisedRateText, total);
        else statusValue_.SetSystemString(RaisedValueText, MathF.Floor(total));
        background_.Color = background_.Color with { A = showBg ? 1 : 0 };
    }

    public void SetValue(float value, StatusType statusType) => statusValue_.text = IsRate(statusType) ? $"{value:F2}%" : Number(value);

    public float GetPrevValue(Hero hero, StatusType statusType) => UIType switch
    {
        eUIType.lobby_HeroRankUp => GetValue(hero, hero.Level, hero.Evolve, hero.Rank - 1, statusType),
        eUIType.lobby_HeroEvolve => GetValue(
            hero,
            HeroConst.GetMaxLevel(hero.Evolve - 1, hero.Upgrade),
            hero.Evolve - 1,
            hero.Rank,
            statusType
        ),
        _ => GetValue(hero, hero.Level, hero.Evolve, hero.Rank, statusType),
    };

    /// <summary>What the hero would have there, with all that he wears now.</summary>
    public static float GetValue(Hero hero, int level, int evolve, int rank, StatusType statusType)
    {
        var status = new StatusCalculator();
        status.CalcHeroStatus(hero.HeroUnit, level, evolve, rank, hero.SkinItemIndex, hero.Gears, hero.Skills);
        return status.GetStatusValue(statusType);
    }

    private static bool IsRate(StatusType statusType) => statusType is StatusType.AttackDamageReduce or StatusType.DodgeProb;
}
