using Host;
using Qel.Shared;
using static HeroScreens;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>Every value of a hero: his own, and what he has on top.</summary>
[Template("uis/kor/lobby/tooltip_detail_info")]
public partial class uHeroInfos_StatusDetails : UIBase, ILook
{
    private static readonly (StatusType Type, bool IsPlain, string Icon)[] Rows =
    [
        (StatusType.BattlePower, true, "bolt"),
        (StatusType.Attack, true, "sword"),
        (StatusType.Defence, true, "shield"),
        (StatusType.HP, true, "heart"),
        (StatusType.AttackSpeed, false, "boots"),
        (StatusType.CriticalProb, false, "dice"),
        (StatusType.CriticalDamage, false, "bomb"),
        (StatusType.AttackPenRate, false, "spear"),
        (StatusType.AttackDamageReduce, false, "armour"),
        (StatusType.DodgeProb, false, "feather"),
        (StatusType.CooldownRate, false, "hourglass"),
    ];

    [Ui] private List<uHeroInfos_StatusDetails_Stat> listStats_;
    [Ui] private Image wearer_, home_;

    public uHeroInfos_StatusDetails() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() =>
        Popup(
            PopupSize.Wide,
            Title("HeroInfo.details"),
            OnClose,
            Row(HeroDais.Niche(out wearer_, out home_, 400).Width(300), Column(Several(out listStats_, Rows.Length)).Gap(4).Grow())
        );

    public void Init(long heroId)
    {
        if (HeroOf(heroId) is not { } hero) QelDebug.LogError($"Cannot find hero (Hero ID: {heroId})");
        else
        {
            wearer_.ShowWearer(home_, hero.SkinTable);
            foreach (var (line, row) in listStats_.Zip(Rows)) line.Init(hero, row.Type, row.IsPlain, row.Icon);
        }
    }

    public void OnClose() => UIManager.CloseUI(this);
    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
}

public class uHeroInfos_StatusDetails_Stat : QelUIScenelet, ILook
{
    [Ui] private QelText statusTitle_, statusTotalValue_, statusCalcValue_;
    [Ui] private Image icon_;

    Box ILook.Look() =>
        Row(
                Picture(out icon_, size: 28),
                Label(out statusTitle_).Grow(),
                Value(out statusTotalValue_).Right().Width(110),
                Label(out statusCalcValue_).Sized(Letters.Small).Width(190)
            )
            .On("inset")
            .Pad(14, 2)
            .Height(36);

    /// <param name="isBaseValue">A plain number, not a percentage.</param>
    public void Init(Hero hero, StatusType statusType, bool isBaseValue, string icon)
    {
        Looks.Show(icon_, Theme.Icon(icon));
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
