using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>Where a player looks for a guild: by suggestion, by name or in the ranking.</summary>
[Template("uis/kor/lobby/guild_join")]
public class uGuildJoin : uFrameBase, ILook
{
    [Ui] private Transform contents_;
    [Ui] private List<Toggle> lists_;
    [Ui] private InputField inputField_;
    [Ui] private GuildRefreshPause refreshBtn_;
    private readonly GuildPanels base_ = new();

    private Toggle StartToggle => lists_[0];

    Box ILook.Look()
    {
        var look = Column(
            Row(
                Tabs(out lists_, OnTab, ["guilds", "uGuildMain.ranking"]).Width(400),
                Space(),
                Input(out inputField_, "uGuild.name", GuildRules.LongestName).Width(280),
                Button(OnFindGuild, "uGuild.search").Main().WithIcon("search"),
                Button(OnRefresh, "uGuild.others").As(out refreshBtn_)
            ),
            Place(out contents_));
        inputField_.OnSubmit.Bind(this, nameof(OnFindGuild));
        return look;
    }

    public override void Show()
    {
        base.Show();
        inputField_.Value = "";
        StartToggle.SetSilently(true);
        OnToggleListType(true);
    }

    public override void Hide()
    {
        base_.Hide();
        base.Hide();
    }

    public void OnToggleListType(bool isGuildList)
    {
        bool refreshes = !refreshBtn_.IsRunning;
        if ((isGuildList ? base_.Show<uGuildList>(contents_, refreshes) : base_.Show<uGuildRankingList>(contents_, refreshes)) || refreshes)
            refreshBtn_.Begin();
    }

    /// <summary>What is found shows in the list of guilds, also when the ranking was open.</summary>
    public void OnFindGuild()
    {
        if (!Utill.CheckInputString(inputField_.Value, GuildRules.ShortestName, GuildRules.LongestName)) return;
        StartToggle.IsOn = true;
        GuildEvent.OnSearchString(inputField_.Value);
    }

    public void OnRefresh()
    {
        GuildEvent.OnRefreshUI();
        inputField_.Value = "";
        refreshBtn_.Begin();
    }

    private void OnTab(int index) => OnToggleListType(index == 0);
}
