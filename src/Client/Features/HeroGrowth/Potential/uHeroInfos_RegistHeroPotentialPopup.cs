using System.Collections;
using Host;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;

/// <summary>A hero's six potential slots at a glance.</summary>
[Template("uis/kor/lobby/lobby_heropotential_registpopup"), Window(eUIType.lobby_HeroPotential_RegistPopup)]
public partial class uHeroInfos_RegistHeroPotentialPopup : UIBase, ILook
{
    public record Param(long heroId);

    [Ui] private uHeroInfos_Regist_SkillSlot[] slots_;
    [Ui] private Image wearer_, home_;
    private long heroId_;

    Box ILook.Look() =>
        Popup(
            PopupSize.Wide,
            Title("title"),
            OnClose,
            Row(
                HeroDais.Niche(out wearer_, out home_, 400).Width(300),
                Column(Several(out slots_, GameConsts.MaxPotentialitySlots)).Tight().Grow()
            )
        );

    public override IEnumerator OnOpenUI(object? param)
    {
        heroId_ = (param as Param)?.heroId ?? 0;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (HeroLogic.instance.GetHero(heroId_) is not { } hero) return;
        wearer_.ShowWearer(home_, hero.SkinTable);
        foreach (var (slot, line) in slots_.Index()) line.Init(hero, slot);
    }

    public void OnClose() => UIManager.CloseUI(this);
}

public class uHeroInfos_Regist_SkillSlot : CardHolder
{
    private const int ShutText = 11173, EmptyText = 11175;

    [Ui] private QelText number_, skillName_, effect_, skillLevel_;
    [Ui] private SceneObject lock_;
    [Ui] private Image ground_, promise_;

    /// <summary>The ground of a line whose place is still closed.</summary>
    private static readonly Color closedPaper = Color.Hex("B8A4A0");

    public override Box Look() =>
        Strip(
                Value(out number_).Width(28),
                Layers(
                        Card(out iconTrans_, 56),
                        Layers(Row(Picture(out promise_, size: 48)).Center(), Row(Picture("lock", 30)).Center()).As(out lock_)
                    )
                    .Size(56),
                Column(Value(out skillName_), Note(out effect_).Tint(QelColor.UpDeltaColor)).Flush().Left().Grow(),
                Label(out skillLevel_)
            )
            .Height(72)
            .As(out ground_);

    public void Init(Hero hero, int slotIndex)
    {
        bool isOpen = PotentialRules.IsOpen(slotIndex, hero.Upgrade);
        var skill = isOpen ? PotentialSkill.InSlot(hero.HeroId, slotIndex) : null;
        itemSlot.ShowSkill(skill?.Skill);
        // What he will learn there can be made out already.
        lock_.SetActive(!isOpen);
        ground_.Color = isOpen ? Color.White : closedPaper;
        QelIcon.ShowItem(ItemCode.HeroPotential, promise_);
        promise_.ShowClosed(true);
        effect_.text = skill?.Effect ?? "";
        effect_.SceneObject.SetActive(skill is not null);
        // What a place waits for stands where its skill will be.
        number_.text = $"{slotIndex + 1}";
        skillName_.text = skill?.Name ?? (isOpen ? EmptyText.zorSystemString() : ShutText.With(slotIndex + 1));
        skillName_.Color = skill is null ? Theme.Muted : Theme.Cream;
        skillLevel_.text = skill is null ? "" : HeroHelper.GetLevelText(skill.Level);
    }
}
