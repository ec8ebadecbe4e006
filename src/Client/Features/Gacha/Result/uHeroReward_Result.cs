using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static GlintManager;
using static Kit;
using Step = QelNotify.GachaNotify.eNotify;

/// <summary>Who a new hero is and what he can do, on both sides of his model.</summary>
[Template("uis/kor/lobby/gacha_result"), Window(eUIType.lobby_GachaHeroCardResult)]
public partial class uHeroReward_Result : UIBase, ILook
{
    private const float CloseDelay = 1.15f, AutoSkipTime = 2.5f;

    /// <summary>First the player sees the hero alone, with his name.</summary>
    private const float FactsDelay = 0.45f, FactsFade = 0.35f, PlateWidth = 500;
    private const int FirstMarkedTier = 3, FirstActiveKey = 1772, SecondActiveKey = 1770, UltimateKey = 1766;

    [Ui] private QelText textTier_, textNickname_, textName_, textDesc_;
    [Ui] private List<Image> imgStars_;
    [Ui] private SceneObject objNew_;
    [Ui] private Button btnClose_;
    [Ui] private Transform fx_Tier_, fx_TopLeft_, fx_BottomRight_;
    [Ui] private Image tierBG_;
    [Ui] private CanvasGroup facts_, skills_;
    [Ui] private List<uHeroReward_Result_SkillSlot> skillSlotList_;

    private DrawnHero? hero;
    private ZORGlint? tierEffect, leftEffect, rightEffect;

    Box ILook.Look() => OpenPage(Row(
        Column(
            SummonWidgets.TierRibbon(out textTier_, out tierBG_).As(out fx_Tier_),
            Column(
                Row(Row(SummonWidgets.Stars(out imgStars_, 36)), Space(), Tag(Label("new")).As(out objNew_)),
                Paragraph(out textDesc_)).On("window").Pad(22).As(out facts_),
            Space()).Tight().Width(SummonWidgets.SideWidth),
        Column(
                Space(),
                Row(SummonWidgets.NamePlate(out textNickname_, out textName_).Width(PlateWidth)).Center())
            .Grow(),
        Column([.. Several(out skillSlotList_, 3), Space(), Button(OnClose, "Kit.Confirm").Main().As(out btnClose_)])
            .As(out skills_)
            .Width(SummonWidgets.SideWidth)))
        .Over(new Box("left").Size(1).As(out fx_TopLeft_), Alignment.UpperLeft, inset: 120)
        .Over(new Box("right").Size(1).As(out fx_BottomRight_), Alignment.LowerRight, inset: 120);

    public override IEnumerator OnOpenUI(object? param)
    {
        btnClose_.Interactable = false;
        if ((hero = DrawnHero.Of((long)param!)) is null) QelDebug.LogError("Hero is null!!");
        else Fill(hero);
        yield return null;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (UIManager.GetUI<uHeroRewards>(eUIType.lobby_GachaHeroModelInfo) is { } screen) screen.HideCover();
        int tier = hero?.Tier ?? 0;
        fx_Tier_.Shine(
            ref tierEffect,
            eEffectTag.GachaResultUITextRare + (tier - FirstMarkedTier),
            tier is >= FirstMarkedTier and <= TableExtended.MythologyTier
        );
        fx_TopLeft_.Shine(ref leftEffect, eEffectTag.GachaResultUIBGLeft);
        fx_BottomRight_.Shine(ref rightEffect, eEffectTag.GachaResultUIBGRight);
        facts_.Alpha = skills_.Alpha = 0;
        StartTask(ShowFacts());
        StartTask(CoAutoSkip());
    }

    public override void OnHideUI()
    {
        StopAllTasks();
        ClearGlint(ref tierEffect);
        ClearGlint(ref leftEffect);
        ClearGlint(ref rightEffect);
        base.OnHideUI();
    }

    /// <summary>The reveal waits to hear of it.</summary>
    public override eUIBackProcess OnProcessBackButton()
    {
        if (btnClose_.Interactable) OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose()
    {
        UIManager.CloseUI(this);
        GachaNotify.BroadCast(Step.HideCardResult);
    }

    private IEnumerator ShowFacts()
    {
        for (float time = -FactsDelay; time < FactsFade; time += Clock.Delta)
        {
            facts_.Alpha = skills_.Alpha = MathF.Max(0, time / FactsFade);
            yield return null;
        }
        facts_.Alpha = skills_.Alpha = 1;
    }

    private IEnumerator CoAutoSkip()
    {
        yield return new WaitSeconds(CloseDelay);
        btnClose_.Interactable = true;
        if (GachaResultStage.Current is not { IsProgressOpenAllCards: true }) yield break;
        yield return new WaitSeconds(AutoSkipTime - CloseDelay);
        OnClose();
    }

    private void Fill(DrawnHero drawn)
    {
        var unit = drawn.Unit;
        SummonWidgets.ShowTier(textTier_, tierBG_, drawn.Tier);
        textNickname_.text = drawn.Title;
        SummonWidgets.ShowName(textName_, drawn.Name, drawn.Tier);
        textDesc_.text = unit.Dialog > 0 ? unit.Dialog.zorLevelString() : "";
        imgStars_.ShowCount(drawn.Evolve);
        objNew_.SetActive(
            GachaResultStage.Current is { } stage ? stage.IsUnknown(unit.Index) : Qel.Logics.Item.instance.BroughtFirst(unit.Index)
        );
        (int Skill, int Key)[] all =
        [
            (unit.ActSkill, FirstActiveKey),
            (unit.ActSkill2, SecondActiveKey),
            (unit.UltimateSkill, UltimateKey),
        ];
        var skills = all.Where(entry =>
                drawn.Owned is { } owned ? owned.GetSkillOfSkillId(entry.Skill) is not null : Global.Int(entry.Key) <= drawn.Evolve
            )
            .Select(static entry => SkillTable.table_.FindData(entry.Skill))
            .OfType<SkillTable>()
            .ToList();
        skillSlotList_.ShowCount(skills.Count);
        foreach (var (slot, skill) in skillSlotList_.Zip(skills)) slot.Init(drawn, skill);
    }
}

public class uHeroReward_Result_SkillSlot : QelUIScenelet, ILook
{
    [Ui] private Image skillIcon_;
    [Ui] private QelText skillName_, skillType_;

    private (DrawnHero Hero, SkillTable Skill)? shown;

    Box ILook.Look() =>
        Strip(Picture(out skillIcon_, size: 64), Column(Note(out skillType_), Value(out skillName_)).Flush().Center().Left())
            .OnClick(OnTooltip)
            .Height(84);

    public void Init(DrawnHero hero, SkillTable skill)
    {
        shown = (hero, skill);
        var division = (SkillDirection)skill.SkillDivision;
        QelIcon?.GetIcon(skill.SkillIconFolder, skill.Picture(), skillIcon_);
        skillName_.SetLevelString(skill.SkillName);
        skillType_.text = division is >= SkillDirection.Ultimate and <= SkillDirection.Active2
            ? (Texts.UltimateSkill + (division - SkillDirection.Ultimate)).zorSystemString()
            : "";
        skillType_.Color = division == SkillDirection.Ultimate ? Theme.Gold : Theme.Muted;
    }

    public void OnTooltip()
    {
        const uTooltipPopup.eTooltipContentsType kind = uTooltipPopup.eTooltipContentsType.SkillInfo;
        if (shown is not var (hero, skill)) return;
        uTooltipPopup.OpenUI(hero.Owned is { } owned ? uTooltipPopup.MakeTooltipPopupData(kind, owned, skill, false)
            : uTooltipPopup.MakeTooltipPopupData(kind, hero.Unit, skill, false), false);
    }
}
