using Host;
using Qel.Shared;
using static HeroScreens;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>Every value of a hero: his own, and what he has on top.</summary>
[Template("uis/kor/lobby/tooltip_detail_info"), Window(eUIType.lobby_HeroStatusDetails)]
public partial class uHeroInfos_StatusDetails : UIBase, ILook
{
    /// <summary>How many values stand large above the others: those that players ask for.</summary>
    private const int Large = 4;

    private static readonly (StatusType Type, bool IsPlain, string Icon)[] Rows =
    [
        (StatusType.BattlePower, true, "bolt"),
        (StatusType.Attack, true, "sword"),
        (StatusType.Defence, true, "shield"),
        (StatusType.HP, true, "heart"),
        (StatusType.AttackSpeed, false, "boots"),
        (StatusType.CriticalProb, false, "dice"),
        (StatusType.CriticalDamage, false, "bomb"),
        (StatusType.CriticalDefence, false, "helmet"),
        (StatusType.AttackPenRate, false, "spear"),
        (StatusType.AttackDamageReduce, false, "armour"),
        (StatusType.DodgeProb, false, "feather"),
        (StatusType.CooldownRate, false, "hourglass"),
    ];

    [Ui] private List<uHeroInfos_StatusDetails_Stat> listStats_;
    [Ui] private Image wearer_, home_;

    public uHeroInfos_StatusDetails() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var values = Several(out listStats_, Rows.Length, static (out line, i) => uHeroInfos_StatusDetails_Stat.Look(out line, i < Large));
        return Popup(
            PopupSize.Wide,
            Title("HeroInfo.details"),
            OnClose,
            Row(
                HeroDais.Niche(out wearer_, out home_, 400).Width(300),
                Grid(2, values).Grow()
            )
        );
    }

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

public class uHeroInfos_StatusDetails_Stat : QelUIScenelet
{
    private const float GreatHeight = 96, UsualHeight = 58, GreatLetters = 32, Without = 0.62f, Least = 0.005f;

    [Set] private QelText statusTitle_ = null!, statusTotalValue_ = null!, statusCalcValue_ = null!;
    [Set] private Image icon_ = null!;
    [Set] private CanvasGroup row_ = null!;

    public static Box Look(out uHeroInfos_StatusDetails_Stat stat, bool isGreat)
    {
        Box name = Label(out var title), sum = Note(out var calculation);
        var total = isGreat ? Heading(out var value).Sized(GreatLetters) : Value(out value);
        var look = isGreat
            ? Row(Picture(out var icon, size: 48), Column(name, total, sum).Flush().Left().Grow())
            : Row(Picture(out icon, size: 28), name.Sized(Letters.Small).Grow(), Column(total.Right(), sum.Right()).Flush().Right().Hug());
        look = Row(look.Grow().As(out CanvasGroup row)).On("inset").Pad(14, 4).Height(isGreat ? GreatHeight : UsualHeight).As(out stat);
        stat.row_ = row;
        stat.icon_ = icon;
        stat.statusTitle_ = title;
        stat.statusTotalValue_ = value;
        stat.statusCalcValue_ = calculation;
        return look;
    }

    /// <param name="isBaseValue">A plain number, not a percentage.</param>
    public void Init(Hero hero, StatusType statusType, bool isBaseValue, string icon)
    {
        Looks.Show(icon_, Theme.Icon(icon));
        statusTitle_.text = Utill.GetOptionString(statusType, AttackTypeOf(hero.BattleType));
        if (statusType == StatusType.BattlePower)
        {
            statusTotalValue_.text = $"<color=#9CB571>{Number(hero.GetBattlePoint())}</color>";
            statusCalcValue_.SceneObject.SetActive(false);
            return;
        }
        float own = StatusCalculator.GetBaseStatusValue(statusType, hero.HeroUnit, hero.Level, hero.Evolve, hero.Rank),
            total = hero.GetStatusValue(statusType);
        row_.Alpha = total == 0 ? Without : 1;
        statusTotalValue_.text = isBaseValue ? Number(total) : total % 1 * 100 > 1 ? $"{total:f2} %" : $"{(int)total} %";
        statusCalcValue_.SceneObject.SetActive(MathF.Abs(total - own) >= Least);
        statusCalcValue_.text =
            $"(<color=#69767E>{Exact(own)}</color> <color=#9CB571>+ {Exact(total - own)}{(isBaseValue ? "" : " %")}</color>)";
    }

    private static string Exact(float value) => value % 1 >= 0 ? $"{value:#,0.00}" : $"{(int)value}";
}
