using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using Hero = Qel.Objects.Hero;
using MasteryLogic = Qel.Logics.Mastery;

/// <summary>A mastery skill, to learn or to choose for the active preset.</summary>
[Template("uis/kor/lobby/mastery_main_popup"), Window(eUIType.lobby_MasterySkillPopup)]
public partial class uMasterySkillInfo : UIBase, ILook
{
    private const int LearnQuestion = 4309;
    private const float SceneHeight = 250, IconSize = 168, IconAside = 108;
    private const string Scholar = "m_mage_light_308";

    [Ui] private Image skillIcon_;
    [Ui] private QelText skillName_, summaryDesc_;
    [Ui] private PriceTag buyCost_;
    [Ui] private SceneObject applyButton_, applyingButton_, preLearningButton_, block_;
    private MasteryInfo info = new();

    private static MasteryLogic Logic => MasteryLogic.instance;
    private KnightageCostTable? Price => Logic.GetSkillGroup(info.GroupId).knightageCostTable;

    private SkillTable? Shown =>
        Logic.GetSkillGroup(info.GroupId) is var group && info.Low == 1 ? group.laneSkill1
        : info.Low == 2 ? group.laneSkill2
        : group.laneSkill3;

    Box ILook.Look() =>
        Popup(
            PopupSize.Narrow,
            Title(out skillName_),
            OnClose,
            Lesson().Height(SceneHeight),
            Paragraph(out summaryDesc_).Sized(Letters.Large).Aligned(Alignment.MiddleCenter),
            Label("chosen").Center().Tint(Theme.Gold).As(out applyingButton_),
            Note(MasteryLogic.OutOfTurnText).Center().As(out block_),
            Buttons(Button(OnApplySkill).Main()).As(out applyButton_),
            Buttons(CostButton(out buyCost_, OnUnLockMasteryGroup)).As(out preLearningButton_)
        );

    /// <summary>The scholar lets it rise before the shelves of the hall.</summary>
    private Box Lesson()
    {
        // The teacher's height: he is seen from the knees up, with his staff beside him.
        const float High = SceneHeight * 1.6f;
        var scholar = new Box("scholar").As(out Image image).At(Alignment.UpperCenter, -112, 6, High * 352 / 512, High);
        Looks.Show(image, PictureKinds.Standing.Of(Scholar));
        image.RaycastTarget = false;
        return Place(
                scholar,
                HeroDais.Light(0.9f).At(Alignment.MiddleCenter, IconAside, 8, IconSize * 1.8f, IconSize * 1.8f),
                Picture(out skillIcon_).At(Alignment.MiddleCenter, IconAside, 8, IconSize, IconSize)
            )
            .Clipped()
            .On("well")
            .Before("hall_tales", 1.15f, PictureKinds.LandmarkOverCards);
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        info = param as MasteryInfo ?? info;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<ApplyMasterySkill>(_ => SetInfo());
        SetInfo();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public void OnClose() => UIManager.CloseUI(this);

    public void OnUnLockMasteryGroup()
    {
        if (Shown is not { } skill || Price is not { } price) return;
        var currency = ItemHelper.GetResourceType(price.ItemIndex);
        if (buyCost_.IsShort) ContentHelper.NeedMoreResources(currency);
        else Dialog.AskPrice(LearnQuestion, currency, price.ItemCount, () => Logic.RequestAddMasterySkill(info.GroupId, skill.Index));
    }

    public void OnApplySkill()
    {
        if (Shown is not { } skill) return;
        Logic.SaveActiveMasteryPreset(info.GroupId, Logic.SetMasteryPresetSkillCode(info.GroupId, skill.Index));
        (ApplyMasterySkill.TempInstance.groupId, ApplyMasterySkill.TempInstance.masterySkill) = (info.GroupId, skill.Index);
        ApplyMasterySkill.TempInstance.BroadCast();
    }

    private void SetInfo()
    {
        if (Shown is not { } skill)
        {
            OnClose();
            return;
        }
        bool isLearned = Logic.GetSkillCodeState(info.GroupId, skill.Index) == 0,
            isInReach = Logic.GetCurrentSelectGroup() + 1 >= info.GroupId;
        bool isChosen = Logic.GetSkillSelect(Logic.ActivePresetIndex, info.GroupId)?.SkillCode == skill.Index;
        applyButton_.SetActive(isLearned && !isChosen);
        applyingButton_.SetActive(isLearned && isChosen);
        preLearningButton_.SetActive(!isLearned && isInReach && Price is not null);
        block_.SetActive(!isLearned && !isInReach);
        skillName_.text = skill.SkillName.zorString(eZorStringType.Level);
        summaryDesc_.text = SkillHelper.GetSkillTooltip((Hero?)null, skill, 1, 1);
        Icon?.GetIcon(skill.SkillIconFolder, skill.Picture(), skillIcon_);
        if (Price is { } price) buyCost_.Show(price.ItemIndex, price.ItemCount);
    }
}
