using Host;
using Qel.Shared;
using static HeroScreens;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>Every value of a hero: his own, and what he has on top.</summary>
[Template("uis/kor/lobby/tooltip_detail_info")]
public partial class uHeroInfos_StatusDetails : UIBase, ILook
{
    private static readonly (StatusType Type, bool IsPlain)[] Rows =
    [
        (StatusType.BattlePower, true),
        (StatusType.Attack, true),
        (StatusType.Defence, true),
        (StatusType.HP, true),
        (StatusType.AttackSpeed, false),
        (StatusType.CriticalProb, false),
        (StatusType.CriticalDamage, false),
        (StatusType.AttackPenRate, false),
        (StatusType.AttackDamageReduce, false),
        (StatusType.DodgeProb, false),
        (StatusType.CooldownRate, false),
    ];

    [Ui] private List<uHeroInfos_StatusDetails_Stat> listStats_;
    [Ui] private Image wearer_, home_;

    public uHeroInfos_StatusDetails() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() =>
        Popup(
            PopupSize.Wide,
            Title("HeroInfo.details"),
            OnClose,
            Row(HeroDais.Niche(out wearer_, out home_, 400).Width(300), Panel(Several(out listStats_, Rows.Length)).Grow())
        );

    public void Init(long heroId)
    {
        if (HeroOf(heroId) is not { } hero) QelDebug.LogError($"Cannot find hero (Hero ID: {heroId})");
        else
        {
            wearer_.ShowWearer(home_, hero.SkinTable);
            foreach (var (line, row) in listStats_.Zip(Rows)) line.Init(hero, row.Type, row.IsPlain);
        }
    }

    public void OnClose() => UIManager.CloseUI(this);
    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
}

public class uHeroInfos_StatusDetails_Stat : QelUIScenelet, ILook
{
    [Ui] private QelText statusTitle_, statusTotalValue_, statusCalcValue_;

    Box ILook.Look() =>
        Row(Label(out statusTitle_).Grow(), Value(out statusTotalValue_).Right(), Label(out statusCalcValue_).Right().Width(260));

    /// <param name="isBaseValue">A plain number, not a percentage.</param>
    public void Init(Hero hero, StatusType statusType, bool isBaseValue)
    {
        statusTitle_.text = Utill.GetOptionString(statusType, AttackTypeOf(hero.BattleType));
        if (statusType == StatusType.BattlePower)
        {
            statusTotalValue_.text = $"<color=#9CB571>{Number(hero.GetBattlePoint())}</color>";
            return;
        }
        float own = StatusCalculator.GetBaseStatusValue(statusType, hero.HeroUnit, hero.Level, hero.Evolve, hero.Rank),
            total = hero.GetStatusValue(statusType);
        statusTotalValue_.text = isBaseValue ? Number(total) : total % 1 * 100 > 1 ? $"{total:f2} %" : $"{(int)total} %";
        statusCalcValue_.text =
            $"(<color=#69767E>{Exact(own)}</color> <color=#9CB571>+ {Exact(total - own)}{(isBaseValue ? "" : " %")}</color>)";
    }

    private static string Exact(float value) => value % 1 >= 0 ? $"{value:#,0.00}" : $"{(int)value}";
}
