/*
 * Ranks the guilds and keeps the player's own guild, or a note that there is none, below the list.
 * Refresh first shows the ranking that Guild.instance already holds, then requests a new one and
 * replaces it on arrival. Show starts listening for guild events, which run Refresh again, and
 * Hide stops it. The same slot class draws the listed guilds and the player's own, through its two
 * Init methods.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static GuildLooks;
using static Kit;
using RankedGuild = Qel.Objects.Guild;

/// <summary>The guilds by their points, above the player's own.</summary>
[Template("uis/kor/lobby/guild_ranking")]
public class uGuildRankingList : uGuildListBase<uGuildRankingListSlot, RankedGuild>, ILook
{
    [Ui] private SceneObject noGuild_;
    [Ui] private uGuildRankingListSlot myGuildSlot_;

    public List<RankedGuild> GuildList => Entries;

    Box ILook.Look() =>
        Column(
                Column(Lines()).BeforeHall(),
                Divider(),
                WideAsEntries(Layers(Widget(out myGuildSlot_), Parchment.Line(Note("none").Sized(Letters.Large)).Center().As(out noGuild_)))
                    .Height(uGuildRankingListSlot.Height)
            )
            .Tight()
            .BelowTabs();

    public override void Show()
    {
        // Empties the list, so it has to come before Refresh fills it.
        base.Show();
        Listen<GuildEvent>(OnGuildEvent);
        Refresh();
    }

    public override void Hide()
    {
        // Without this, guild events would go on refreshing a hidden list.
        ListenNoMore();
        base.Hide();
    }

    public override void Refresh()
    {
        var logic = Guild.instance;
        // What was fetched before stands there until the new one has come.
        if (logic.GuildRankingList is { } held) List(held, keepsPlace: true);
        logic.RequestGuildRankList(ranking =>
        {
            // The answer may arrive when this component is gone, and then there is nothing left to
            // fill. Keeping the place spares the player a jump to the top.
            if (this != null) List(ranking, keepsPlace: true);
        });
        // One of the two is shown in the same space, depending on whether the player has a guild.
        myGuildSlot_.SceneObject.SetActive(logic.MyGuildRecord is not null);
        noGuild_.SetActive(logic.MyGuildRecord is null);
        if (logic.MyGuildRecord is { } own) myGuildSlot_.Init(own, logic.MyGuildRank);
    }

    protected override void Fill(uGuildRankingListSlot slot, RankedGuild guild, int index) => slot.Init(guild);

    private void OnGuildEvent(GuildEvent message)
    {
        if (message.eventType == GuildEvent.EventType.RefreshUI) Refresh();
    }
}

[Template("uis/kor/lobby/guildrankinglistslot")]
public class uGuildRankingListSlot : uGuildSlotBase, ILook
{
    public const float Height = 74;

    [Ui] private RankMedals medals_;
    [Ui] private QelText ranking_, guildPoint_, guildMasterName;

    Box ILook.Look() =>
        Parchment.Line(
                Row(Heading(out ranking_), Widget(out medals_)).Center().Width(84),
                Emblem(out emblemTransform_, 62),
                Value(out guildName_).Grow(3),
                Figure("uGuild.master", Label(out guildMasterName)).Grow(2),
                Figure("uGuild.members", Label(out memberCount_)).Grow(1.4f),
                Picture("cup", 30),
                Value(out guildPoint_).Tint(Theme.Gold).Width(110),
                IconButton("info", OnGuildDetailInfoPopup)
            )
            .Height(Height)
            .Gilded(medals_);

    /// <summary>
    /// For the player's own guild, which comes as a record and a rank instead of a ranked guild.
    /// </summary>
    public void Init(GuildRecord record, int rank)
    {
        // The guild from the last call is used again, so a new one is taken from Pop only the
        // first time.
        var own = guild_ ?? RankedGuild.Pop();
        // Has to come before Init, which reads Info and Rank from it.
        own.Set(record, rank);
        Init(own, withMedal: false);
        guildName_.Color = Parchment.Golden;
    }

    public void Init(RankedGuild guild, bool withMedal = true)
    {
        // guild_ is replaced even when there is no Info; the line then keeps its old words, and
        // OpenDetails does nothing.
        if ((guild_ = guild).Info is not { } info) return;
        // This writes the bare name, which is replaced below by the name with its level, so the
        // order matters.
        Show(info);
        // The number gives way when medals_.Show reports a medal. The own line passes 0 instead of
        // its rank, as it is shown without one.
        ranking_.SceneObject.SetActive(!medals_.Show(withMedal ? guild.Rank : 0));
        (ranking_.text, guildName_.text) = ($"{guild.Rank}", GuildWords.Named(info.Level, info.Name));
        (guildPoint_.text, guildMasterName.text) = (Utill.GetNumericString(info.Point), info.MasterName.AsPlain());
    }

    /// <summary>
    /// A rank above 0 counts as known. With rank 0 the details are requested even if nothing else
    /// is missing, and the war rank is asked for along with them.
    /// </summary>
    public void OnGuildDetailInfoPopup() => OpenDetails(guild_?.Rank > 0, GuildInfoFlag.GuildWarRank);
}
