using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;

/// <summary>The potential tab of a hero's details: the skills that the chosen slot takes, or one of them with what can be done.</summary>
[Template("uis/kor/lobby/heroinfos_potential")]
public partial class uHeroInfos_Potential : QelUIScenelet, ILook
{
    public const int MenuIndex = 4;

    [Ui] private SceneObject window_, listPage_;
    [Ui] private InfiniteScroll<uHeroInfos_Potential_SkillSlot> frameList_;
    [Ui] private uHeroInfos_Potential_SkillInfo skillInfo_;
    private List<HeroPotentialityEffectTable> tableList_ = [];
    private long heroId_;
    private int selectSlotIndex_;

    Box ILook.Look() => Layers(Layers(
        Column(ListOf(out frameList_), Row(Note("hint").Grow(), Button(OnShowRegistSkillEffect).Neutral())).As(out listPage_),
        Widget(out skillInfo_).Hidden()).As(out window_));

    public void SetWindow(bool isActive) => window_.SetActive(isActive);

    public void Init(long heroId)
    {
        heroId_ = heroId;
        if (HeroLogic.instance.GetHero(heroId) is null) return;
        if (!frameList_.IsReady) frameList_.Setup((index, slot) => slot.Init(heroId_, tableList_.ElementAtOrDefault(index)));
        tableList_ = HeroLogic.instance.GetHeroPotentialTableListOfSlotType(PotentialRules.TypeOf(selectSlotIndex_));
        ShowSkill(PotentialSkill.InSlot(heroId, selectSlotIndex_)?.Row.Index ?? 0);
    }

    /// <summary>The list, for 0.</summary>
    private void ShowSkill(int tableIndex)
    {
        listPage_.SetActive(tableIndex <= 0);
        skillInfo_.SceneObject.SetActive(tableIndex > 0);
        if (tableIndex > 0) skillInfo_.Init(heroId_, selectSlotIndex_, tableIndex);
        else
        {
            frameList_.SetScrollSize(tableList_.Count, false);
            frameList_.Refresh();
        }
    }

    public void OnShowRegistSkillEffect() =>
        UIManager.OpenUI(eUIType.lobby_HeroPotential_RegistPopup, new uHeroInfos_RegistHeroPotentialPopup.Param(heroId_));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<HeroInfoNotify>(OnHeroInfoNotify);
        Listen<SelectHeroPotentialSkill>(message => ShowSkill(message.tableIndex));
        Listen<SelectPotentialSlot>(message => ShowSlot(heroId_, message.slotIndex));
    }

    protected override void OnDisabled()
    {
        ListenNoMore();
        base.OnDisabled();
    }

    private void ShowSlot(long heroId, int slot)
    {
        selectSlotIndex_ = slot;
        Init(heroId);
    }

    private void OnHeroInfoNotify(HeroInfoNotify message)
    {
        if (message.Notify == HeroInfoNotify.eNotify.SelectHeroSlot) Init(message.HeroId);
        if (message.Notify != HeroInfoNotify.eNotify.SelectMenu) return;
        SetWindow(message.HeroMenu == MenuIndex);
        if (message.HeroMenu == MenuIndex) ShowSlot(message.HeroId, 0);
    }
}

/// <summary>A line of the list of potential skills.</summary>
public class uHeroInfos_Potential_SkillSlot : CardHolder
{
    [Ui] private QelText skillName_, effect_, skillLevel_;
    [Ui] private SceneObject registered_;
    private int tableIndex_;

    public override Box Look() =>
        Strip(
                Card(out iconTrans_, 56),
                Column(Value(out skillName_), Note(out effect_)).Flush().Left().Grow(),
                Tag(Label("used")).As(out registered_),
                Note(out skillLevel_)
            )
            .Height(72)
            .OnClick(OnClick);

    public void Init(long heroId, HeroPotentialityEffectTable? row)
    {
        var skill = PotentialSkill.Of(heroId, tableIndex_ = row?.Index ?? 0);
        itemSlot.ShowSkill(skill?.Skill);
        itemSlot.SetEnable(skill?.IsLearned == true);
        (skillName_.text, effect_.text) = (skill?.Name ?? "", skill?.Effect ?? "");
        skillLevel_.text = skill?.IsLearned == true ? HeroHelper.GetLevelText(skill.Level) : Texts.NotLearned.zorSystemString();
        registered_.SetActive(skill?.IsRegistered == true);
    }

    public override void OnClick() => Choose(tableIndex_);

    /// <summary>0 goes back to the list.</summary>
    public static void Choose(int tableIndex)
    {
        SelectHeroPotentialSkill.TempInstance.tableIndex = tableIndex;
        SelectHeroPotentialSkill.TempInstance.BroadCast();
    }
}
