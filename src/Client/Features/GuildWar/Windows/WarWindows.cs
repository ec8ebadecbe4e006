/*
 * Opens the guild war's windows and gives its popups their common behaviour. WarPopup settles
 * layer, closing and colour; RenewedWarPopup adds a refresh button with a waiting time. A click on
 * it runs the subclass's Reload, and once that calls done, the wait is marked in Renewal and the
 * button changes its look. A TRenewed message makes the button read Renewal again.
 */
using Host;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;

/// <summary>Popups and ways that the screens of the guild war share.</summary>
internal static class WarWindows
{
    /// <summary>
    /// The window can come back null; opened then isn't run, so callers needn't check.
    /// </summary>
    public static void Open<T>(eUIType type, Action<T> opened) where T : UIBase => UIManager.OpenUI<T>(type, window =>
    {
        if (window != null) opened(window);
    });

    public static void TellRefreshWait(int seconds) => Dialog.Note(ResultTexts.Format(Texts.RefreshAgainIn, seconds));

    public static void Go(eMainViewType view) => SceneManager.instance!.ChangeView(view);

    public static void ShowBattleEndPopup() => Dialog.Tell(WarTexts.MovedOnText, static () => Go(eMainViewType.GuildView));

    public static void ShowGuild(long guildId) =>
        Guild.instance.RequestGuildInfo(
            (int)guildId,
            GuildInfoFlag.GuildBriefUserRankWarRank,
            static answer =>
            {
                // The answer fills a Guild of its own, as Guild.instance holds the record of the
                // player's guild.
                var guild = new Qel.Objects.Guild();
                guild.Set(answer);
                uGuildPopup_info.Open(guild);
            }
        );

    /// <summary>
    /// isAlly picks the roster; the member is looked up only once the window is there.
    /// </summary>
    public static void ShowMember(long uid, bool isAlly) =>
        Open<uGuildWar_MemberInfoPopup>(
            eUIType.lobby_guildWarMemberInfoPopup,
            popup => popup.Init(GuildWar.FindMember(isAlly, uid), isAlly)
        );
}

/// <summary>A sheet over the screens of the guild war.</summary>
public abstract class WarPopup : UIBase
{
    protected WarPopup() => layer_ = eUILayer.layer_popup;

    public virtual void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        // Goes through OnClose, so a popup that overrides it closes the same way by button and by
        // back key.
        OnClose();
        return eUIBackProcess.done;
    }

    public override void OnHideUI()
    {
        // Ends what OnShowUI began to listen to; otherwise each showing would add another
        // listener.
        ListenNoMore();
        base.OnHideUI();
    }

    /// <summary>A popup in the colour of war.</summary>
    /// <param name="crown">The scene below the title; none where the content needs the room.</param>
    protected static Box Popup(string crown, PopupSize size, Box title, Action close, params ReadOnlySpan<Box?> content)
    {
        var sheet = Kit.Popup(size, title, close, content);
        sheet.Element.AddComponent<ThemeColour>().Colour = WarLooks.Colour;
        return crown.Length == 0 ? sheet : sheet.WithPopupScene(crown);
    }
}

/// <summary>A popup whose content can be fetched anew, but not too often.</summary>
public abstract class RenewedWarPopup<TRenewed> : WarPopup where TRenewed : IAnnouncement<TRenewed>
{
    /// <summary>
    /// Set by RefreshButton, so a subclass must place that button in its Look before OnShowUI runs.
    /// </summary>
    [Ui] private ToggleBG toggleBG;

    protected abstract GuildWar.Renewal Renewal { get; }

    /// <summary>
    /// Both looks lead to OnClickRefresh, so a click during the wait is still answered, with the
    /// seconds left.
    /// </summary>
    protected Box RefreshButton() =>
        Kit.Either(
                out toggleBG,
                Kit.Button(OnClickRefresh, "War.refresh").WithIcon("hourglass"),
                Kit.Button(OnClickRefresh, "War.refresh").WithIcon("hourglass").Neutral()
            )
            .Hug();

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<TRenewed>(OnRefreshButtonUpdate);
        SetRefreshButton();
    }

    public void OnClickRefresh()
    {
        if (Renewal.IsRenewal) WarWindows.TellRefreshWait(Renewal.SecondsLeft);
        else Reload(() =>
        {
            // Marked even when the window has gone meanwhile, so reopening it doesn't get round
            // the wait; only the button needs a living window.
            Renewal.IsRenewal = true;
            if (this != null) SetRefreshButton();
        });
    }

    /// <summary>
    /// Fetches and shows the content. An implementation runs done when the answer is in, and that
    /// starts the wait; without it the player can refresh again at once.
    /// </summary>
    protected abstract void Reload(Action done);

    private void OnRefreshButtonUpdate(TRenewed message) => SetRefreshButton();

    private void SetRefreshButton() => toggleBG.OnToggle(!Renewal.IsRenewal);
}
