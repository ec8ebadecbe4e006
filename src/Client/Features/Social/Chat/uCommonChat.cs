/*
 * Runs the chat window: one of three channels is current, and the lists, the heading and the entry
 * row follow it. OnShowUI registers the listeners, resets the controls, opens the general channel
 * and slides the sheet in. Tabs go through SetChannel and new messages through OnMessege; both end
 * in RefreshChattingList, which reads the lines from Chat again instead of adding to what is
 * shown. PostToCurrentChannel picks the target of a text by the current channel. OnClose slides
 * the sheet out, and the window is closed only when that move ends.
 */
using System.Collections;
using Host;
using Qel;
using Qel.Logics;
using QelNotify;
using ItemCode = Qel.Shared.ItemCode;

/// <summary>The chat, which slides in over lobby and battle and shows one channel at a time.</summary>
[Template("uis/kor/common/common_chat"), Window(eUIType.common_Chat)]
public partial class uCommonChat : UIBase
{
    /// <summary>
    /// The first limits what can be typed, the second is checked in PostToCurrentChannel, which
    /// takes text from any caller.
    /// </summary>
    private const int LongestEntry = 100, LongestLine = 500;
    private const int RoomText = 9418, NoPartner = 9389, GuildSilent = 4926, NoInvitation = 4927;
    private const int MegaphoneText = 50021001, NoMegaphone = 50021002;
    private const float SingleLine = 42, SmallStrip = 76, LargeStrip = 250, SlideTime = 0.18f;

    /// <summary>
    /// The index in this array is also the index of the tab and of its dot. Broadcast has no tab
    /// and is only a target for sending.
    /// </summary>
    private static readonly eChannelType[] channels = [eChannelType.General, eChannelType.Guild, eChannelType.Whisper];

    /// <summary>
    /// slideOn_ is true from the start of the slide in until the slide out begins, not only while
    /// the sheet moves.
    /// </summary>
    private bool slideOn_, isSummonExtended;
    private StepTask? slide;

    public eChannelType ChannelType { get; private set; } = eChannelType.General;

    private static Chat Logic => Chat.instance;

    private static long Megaphones => ItemRow.Owned(ItemCode.Megaphone);

    private static bool HasGuild => Guild.instance.MyGuildRecord is not null;

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<ChattingMsg>(OnMessege);
        Listen<ChattingInviteRefresh>(_ => RefreshChattingList());
        Listen<CloseCommonChatUI>(_ => OnClose());
        // Answers by writing into the query object, so whoever raised it can read the open channel
        // from there.
        Listen<Qel.Events.Chat.OpenChannelQuery>(question => question.channel = ChannelType);
        for (int i = 0; i < channels.Length; i++) dots_[i].SetCheckData(Chat.BadgeOf((byte)channels[i])!.Value);
        TabOf(eChannelType.Guild).SceneObject.SetActive(HasGuild);
        cheatBtn_.SetActive(Cheat.IsDeveloper);
        // The megaphone starts unticked at every opening, so a line is broadcast only after the
        // player has ticked it anew.
        megaPhone_.SetSilently(false);
        allowSummonToggle_.SetSilently(Logic.IsAllowSummonNotify());
        SetChannel(eChannelType.General);
        // The draft kept by OnHideUI comes back, whatever channel it was typed in.
        inputFieldChat_.Value = Logic.ChatRepository.Draft;
        Slide(inwards: true);
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        slideOn_ = false;
        // Read before the base class hides the window, for the next OnShowUI to restore.
        Logic.ChatRepository.Draft = inputFieldChat_.Value;
        base.OnHideUI();
    }

    /// <summary>A profile that was opened from here may have blocked somebody.</summary>
    public override void OnUIEventReceive(eUIState uiState, UIBase ui)
    {
        if (ui.UIType == eUIType.lobby_UserInformation && !ui.IsShow) RefreshChattingList();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose()
    {
        // A second call during the slide out does nothing, so the move is not started over and the
        // window still closes at its end.
        if (slideOn_) Slide(inwards: false);
    }

    public void OnCheatUI()
    {
        OnClose();
        UIManager.OpenUI(eUIType.lobby_Cheat);
    }

    public void SetChannel(eChannelType channel)
    {
        // Stops a channel without a tab before any state changes; TabOf would otherwise look up
        // index -1.
        if (!channels.Contains(channel)) return;
        // Set before the tab is switched on: if that calls OnTab, it finds the channel already
        // current and does not come back here.
        ChannelType = channel;
        TabOf(channel).IsOn = true;
        channelBtnText_.text = channel switch
        {
            eChannelType.General => string.Format(RoomText.zorSystemString(), Logic.ChannelNumber),
            eChannelType.Guild => Chat.GuildText.zorSystemString(),
            _ => Logic.GetWhisperUserList() is [var partner, ..] ? partner.nickname.AsPlain() : NoPartner.zorSystemString(),
        };
        foreach (var part in (ReadOnlySpan<SceneObject>)[roomEntry_, summonBar_, megaPhone_.SceneObject])
            part.SetActive(channel == eChannelType.General);
        // Invitations are answered with their own buttons.
        inputFieldChat_.Interactable = channel != eChannelType.Whisper;
        // The whole entry row goes away in the whisper channel, not just the use of its field.
        entry_.SetActive(inputFieldChat_.Interactable);
        emptytext_.SetSystemString(channel == eChannelType.Guild ? GuildSilent : NoInvitation);
        chatScroll_.OnOpen();
        RefreshChattingList();
    }

    public void RefreshChattingList()
    {
        // Handlers may call this at any time; a window that is not shown is left alone and reads
        // the lines afresh in OnShowUI.
        if (!IsShow) return;
        bool isGeneral = ChannelType == eChannelType.General;
        // Splits the lines into summons (true) and all others (false). A lookup gives an empty
        // sequence for a missing key, so neither side needs a null check.
        var isSummon = Logic
            .GetChattingList((byte)ChannelType)
            .ToLookup(static line => Logic.IsSummonMessageType(line.chatMessage.MessageType));
        // Summons never reach the chat list below, so with the tick off or in another channel they
        // are not shown at all.
        summonStrip_.SetActive(isGeneral && allowSummonToggle_.IsOn && isSummon[true].Any());
        // Unless extended to 250, the strip is 42 high for one summons and 76 for two or more.
        // Skip(1).Any() asks for a second one without counting them all.
        summonSize_.MinHeight = summonSize_.PreferredHeight = isSummonExtended ? LargeStrip
            : isSummon[true].Skip(1).Any() ? SmallStrip
            : SingleLine;
        Looks.Show(extendArrow_, Theme.Icon(isSummonExtended ? "up" : "down"));
        if (summonStrip_.ActiveSelf) summonScroll_.UpdateDataList([.. isSummon[true]], ChannelType);
        chatScroll_.UpdateDataList([.. isSummon[false]], ChannelType);
        emptytext_.SceneObject.SetActive(!isGeneral && !isSummon[false].Any());
        ShowMegaphones();
        // The lines of this channel are now in view, so its dot goes out; the other channels keep
        // theirs.
        Chat.SetBadge((byte)ChannelType, false);
    }

    public void ShowMegaphones()
    {
        var item = ItemTable.GetData(ItemCode.Megaphone);
        Icon?.At(item.IconFolder).Get(item.Icon, megaphoneIcon_);
        megaphones_.text = string.Format(MegaphoneText.zorSystemString(), Megaphones);
        // With none left the tick is taken back. OnLoudSpeaker relies on this to undo a tick it
        // has just refused.
        if (Megaphones < 1) megaPhone_.SetSilently(false);
    }

    public void OnEnterSend()
    {
        if (inputFieldChat_.Value == "") return;
        PostToCurrentChannel(inputFieldChat_.Value);
        inputFieldChat_.Value = "";
        inputFieldChat_.Focus();
    }

    /// <summary>The line is seen when the server has passed it back.</summary>
    public void PostToCurrentChannel(string text)
    {
        // The first matching case decides. In general room 3 a ticked megaphone sends to Broadcast
        // with 3 as subId, an unticked one to General with 3. A guild line carries 0, a whisper
        // the id of the first partner, who must exist and have an id other than 0.
        if (text.Length > LongestLine) Dialog.Note(Texts.MessageTooLong);
        else if (ChannelType == eChannelType.General) Send(megaPhone_.IsOn ? eChannelType.Broadcast : ChannelType, Logic.ChannelNumber);
        else if (ChannelType == eChannelType.Guild && !HasGuild) Dialog.Note(Texts.NoOwnGuild);
        else if (ChannelType == eChannelType.Guild) Send(ChannelType, 0);
        else if (Logic.GetWhisperUserList() is [{ userId: not 0 } partner, ..]) Send(ChannelType, partner.userId);
        else QelDebug.LogError("귓속말 userId가 없습니다.");

        // The slang filter runs after the length check; without a loaded filter the text goes out
        // as it is.
        void Send(eChannelType channel, long subId) =>
            ClientCoroutine.Start(ProtocolLobby.RequestChatting, (byte)channel, SlangManager.ChatSlang?.Filter(text) ?? text, subId);
    }

    public void OnChangeChannel()
    {
        // Anything but a whole number from 1 up is ignored and stays in the field.
        if (!long.TryParse(channelInputField_.Value, out long room) || room < 1) return;
        ClientCoroutine.Start(ProtocolLobby.RequsetChattingSubscribe, (byte)eChannelType.General, room);
        channelInputField_.Value = "";
    }

    public void OnLoudSpeaker(bool isOn)
    {
        if (isOn && Megaphones < 1)
            Dialog.Note(
                string.Format(NoMegaphone.zorSystemString(), ItemTable.GetData(ItemCode.Megaphone).ItemName.zorLevelString())
            );
        ShowMegaphones();
    }

    public void OnSelectAllowSummon(bool isAllow)
    {
        // Stored for the next OnShowUI; the refresh below reads the toggle itself.
        Logic.SaveAllowSummonNotify(isAllow);
        RefreshChattingList();
    }

    public void OnSummonExtend()
    {
        isSummonExtended = !isSummonExtended;
        RefreshChattingList();
    }

    /// <summary>
    /// Holds only for members of channels, which SetChannel checks beforehand.
    /// </summary>
    private Toggle TabOf(eChannelType channel) => tabs_[Array.IndexOf(channels, channel)];

    private void OnTab(int index)
    {
        if (channels[index] != ChannelType) SetChannel(channels[index]);
    }

    // The general room holds a copy of every other channel's lines.
    private void OnMessege(ChattingMsg message)
    {
        if (ChannelType == eChannelType.General || message.channelType == (byte)ChannelType) RefreshChattingList();
    }

    private void Slide(bool inwards)
    {
        // Only one move may write the padding, so an unfinished one is stopped before the other
        // direction starts.
        if (slide is not null) StopTask(slide);
        slideOn_ = inwards;
        slide = StartTask(Move());

        IEnumerator Move()
        {
            // Unscaled time keeps the slide at its pace when the game's own time is slowed or
            // halted.
            for (float passed = 0; passed < SlideTime; passed += Clock.UnscaledDelta)
            {
                // away runs from 1 to 0 inwards and from 0 to 1 outwards. Squared, it makes the
                // sheet slow down as it arrives and speed up as it leaves: halfway, away is 0.5
                // and the left padding 24 - 600 * 0.25 = -126.
                float away = inwards ? 1 - passed / SlideTime : passed / SlideTime;
                page_.Padding = page_.Padding with { Left = PageMargin - SheetWidth * away * away };
                yield return null;
            }
            // The loop ends short of the exact target, so the resting place is set here. On the
            // way out the window closes in the same step, with no frame yielded in between.
            page_.Padding = page_.Padding with { Left = PageMargin };
            if (!inwards) UIManager.CloseUI(this);
        }
    }
}
