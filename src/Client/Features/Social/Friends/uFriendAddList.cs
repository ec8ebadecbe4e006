using System.Collections;
using Host;
using QelNotify.Lobby;
using static Kit;
using ContentsType = uFriendMain.ContentsType;

/// <summary>Players who could be friends: suggested, or found by their name.</summary>
[Template("uis/kor/lobby/friendaddlist")]
public class uFriendAddList : uFriendListBase, ILook
{
    private const int ShortestName = 2, LongestName = 10;
    private const float RefreshPause = 5;

    [Ui] private InputField input;
    [Ui] private Button refreshBtn;

    private StepTask? pause;

    Box ILook.Look()
    {
        var look = Column(
            Lines("empty"),
            Row(
                Input(out input, "name").Width(340),
                Button(OnSearch).Main().WithIcon("search"),
                Space(),
                Button(OnFriendSuggestion).As(out refreshBtn)
            ));
        input.OnSubmit.Bind(this, nameof(OnSearch));
        return look;
    }

    public override void Show()
    {
        base.Show();
        OnFriendSuggestion();
    }

    public override void Hide()
    {
        if (pause is not null) StopTask(pause);
        (pause, refreshBtn.Interactable) = (null, true);
        base.Hide();
    }

    public void OnFriendSuggestion()
    {
        pause = StartTask(Pause());
        Begin(ContentsType.FriendAddRecommendList);
        Logic.RequestFriendSuggestion(Refresh);
    }

    public void OnSearch()
    {
        if (!Utill.CheckInputString(input.Value, ShortestName, LongestName)) return;
        Begin(ContentsType.FriendAddList);
        Logic.RequestFriendUserFind(input.Value, Refresh);
    }

    protected override void Sorting() => FriendList = contentsType == ContentsType.FriendAddList
        ? Logic.SuggestionFriendsList
        : Sorted(Logic.SuggestionFriendsList, WithoutContests(Logic.SortType), Logic.SortDescend);

    private void Begin(ContentsType type)
    {
        contentsType = type;
        FriendEvent.OnEvent_ChangeToggleMenuDetail(false, type == ContentsType.FriendAddRecommendList);
        scroll_.SetScrollPosition(0);
    }

    private IEnumerator Pause()
    {
        refreshBtn.Interactable = false;
        yield return new WaitSeconds(RefreshPause);
        (pause, refreshBtn.Interactable) = (null, true);
    }
}
