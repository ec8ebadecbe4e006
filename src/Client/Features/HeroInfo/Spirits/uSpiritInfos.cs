using System.Collections;
using Host;
using Qel.Scene;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Spirit = Qel.Objects.Spirit;

/// <summary>One spirit on the stage, with the list of all on one side and what it is and does on the other.</summary>
[Template("uis/kor/lobby/spirit_infos"), Window(eUIType.lobby_SpiritInfos, UILoadInfo.ParamFlag.main)]
public partial class uSpiritInfos : UIBase, ILook
{
    public const int SpiritInfos = 0, SpiritSkills = 1;
    private const int TitleText = 40022, HelpIndex = 2050;

    [Ui] private List<Toggle> menuToggles_;
    [Ui] private SceneObject noHeroes_;
    [Ui] private InfiniteScroll<uSpiritInfos_SpiritSlot> scroll_;
    [Ui] private uSpiritInfos_SpiritInfos spiritInfos_;
    [Ui] private uSpiritInfos_Skills skills_;

    private List<Spirit> spirits_ = [];

    public int SelectedMenu { get; private set; }
    public long SpiritId { get; private set; }

    Box ILook.Look() => OpenPage(Row(
        Column(ListOf(out scroll_).OrEmpty(out noHeroes_, Texts.NoSpiritYet)).On("window").Padded().Width(uHeroInfos.ListWidth), Space(),
        Column(
                Tabs(out menuToggles_, OnSelectedMenu, ["HeroInfo.info", "HeroInfo.skills"]),
                Layers(Widget(out spiritInfos_).Grow(), Widget(out skills_).Grow()).Grow()
            )
            .On("window")
            .Padded()
            .Width(uHeroInfos.SheetWidth)));

    public override IEnumerator OnCreateUI(object? param)
    {
        scroll_.PlaceSize = uSpiritInfos_SpiritSlot.Size;
        return scroll_.SetupAsync(OnCallback_ScrollItemSetup);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<SpiritInfoNotify>(OnSpiritInfoNotify);
        uHeroInfos.AllowTurning(true);
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        SelectedMenu = SpiritInfos;
        uHeroInfos.AllowTurning(false);
        base.OnHideUI();
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(TitleText, SortingOrder, OnBack, HelpIndex);

    /// <summary>A spirit that the player doesn't have gives way to the first.</summary>
    public void Init(long spiritId)
    {
        spirits_ = Qel.Logics.Spirit.instance.SpiritList;
        int at = Math.Max(0, spirits_.FindIndex(spirit => spirit.SpiritId == spiritId));
        SpiritId = spirits_.ElementAtOrDefault(at)?.SpiritId ?? 0;
        noHeroes_.SetActive(spirits_.Count == 0);
        scroll_.Clear();
        scroll_.SetScrollSize(spirits_.Count, false);
        scroll_.ShowRow(scroll_.RowOf(at));
        OnSelectedMenu(SelectedMenu);
    }

    private void OnCallback_ScrollItemSetup(int index, uSpiritInfos_SpiritSlot card)
    {
        if (index >= spirits_.Count) return;
        card.Init(spirits_[index].SpiritId);
        card.CheckSelected(SpiritId);
        card.SetNotification();
    }

    public void OnSelectedMenu(int index)
    {
        SelectedMenu = index;
        for (int i = 0; i < menuToggles_.Count; i++) menuToggles_[i].SetSilently(i == index);
        SpiritInfoNotify.OnSelectMenu(index, SpiritId);
    }

    private void OnSpiritInfoNotify(SpiritInfoNotify message)
    {
        var spirit = Qel.Logics.Spirit.instance.GetSpirit(SpiritId = message.SpiritId);
        spiritInfos_.SceneObject.SetActive(spirit is not null && SelectedMenu == SpiritInfos);
        skills_.SceneObject.SetActive(spirit is not null && SelectedMenu == SpiritSkills);
        if (spirit is null) return;
        if (SHeroInfoView.Current != null) SHeroInfoView.Current.SetSpiritModel(SpiritId, eZoomType.eZoomInComplete);
        spiritInfos_.Init(spirit);
        skills_.Init(spirit);
    }

    public void OnBack()
    {
        Qel.Logics.Notification.instance.ClearAddNewUnitList(UnitType.Spirit);
        SceneManager.instance!.ChangePriviousView(null);
    }
}
