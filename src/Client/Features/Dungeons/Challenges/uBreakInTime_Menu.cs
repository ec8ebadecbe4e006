using System.Collections;
using Host;
using Qel.Flags;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>The episodes as books on a shelf. The first click selects one, the second enters it.</summary>
[Template("uis/kor/lobby/breakintime_menu")]
public partial class uBreakInTime_Menu : UIBase, ILook
{
    private const int TitleText = 5604, HelpPage = 3020;

    [Ui] private uGrid contents_;
    [Ui] private QelText episodeName_, episodeDes_;

    private readonly List<uBreakInTime_EpisodeSlot> episodeSlots_ = [];
    private int selectNum_ = -1;

    Box ILook.Look() => OpenPage(Column(
        ListOf<uBreakInTime_EpisodeSlot>(out _, out contents_).Tint(Color.Clear),
        Row(
                Column(Heading(out episodeName_), Paragraph(out episodeDes_)).Tight().Left(),
                Button(OnEnter).WithIcon("book").Main().Width(220).Height(66)
            )
            .On("window")
            .Padded(20)
            .Height(120)).InOpenCompany("snow_page", "m_mage_light_303"));

    public override IEnumerator OnCreateUI(object? param)
    {
        episodeSlots_.AddRange(
            EntryRules.OpenEpisodes.Select(_ => UIManager.CreateUIObject<uBreakInTime_EpisodeSlot>(contents_.Transform)!)
        );
        yield return null;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<BreakInTimeMenu_Refresh>(OnRefresh);
        SetScroll(isRefresh: false);
        if (BreakInTimeEpisodeComplete.Instance.IsOn())
        {
            BreakInTime_EpisodeProgressDirection.TempInstance.episodeIndex = BreakInTimeEpisodeComplete.Instance.episodeIndex;
            BreakInTime_EpisodeProgressDirection.TempInstance.BroadCast();
        }
        Promotion.PlacementShow("EnterStorymode");
        PlayLog.Event("EnterStorymode");
        PlayLog.Event("DimensionalRiftStart");
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public override void SetBaseUI()
    {
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        uContentTopFrame.SetContent(TitleText, SortingOrder, OnClose, HelpPage);
    }

    public void OnChangedSelection(int page)
    {
        selectNum_ = page;
        episodeSlots_.ForEach(slot => slot.SetSelected(slot.SlotIndex == page));
        var row = BreakInTimeTable.GetData(episodeSlots_[page].EpisodeIndex);
        (episodeName_.text, episodeDes_.text) = (row.EpisodeName.zorLevelString(), row.EpisodeDes.zorLevelString());
    }

    public void OnSelectEpisode(int page)
    {
        if (page == selectNum_) OnEnter();
        else OnChangedSelection(page);
    }

    public void OnEnter() => episodeSlots_[selectNum_].GoToEpisode();

    public void OnClose() => SceneManager.instance!.ChangeView(eMainViewType.LobbyChallengeView);

    private void OnRefresh(BreakInTimeMenu_Refresh _) => SetScroll(isRefresh: true);

    private void SetScroll(bool isRefresh)
    {
        foreach (var (page, row) in EntryRules.OpenEpisodes.Index()) episodeSlots_[page].Init(row.Index, page, OnSelectEpisode);
        int wanted =
            isRefresh || selectNum_ < 0 ? Dungeon.instance.BreakInTimeEnterEpisodeIndex : Dungeon.instance.SelectBreakInTimeEpisodeIndex;
        if (episodeSlots_.Count > 0)
            OnChangedSelection(
                episodeSlots_.FindIndex(slot => slot.EpisodeIndex == wanted) is >= 0 and var found ? found : Math.Max(0, selectNum_)
            );
    }
}
