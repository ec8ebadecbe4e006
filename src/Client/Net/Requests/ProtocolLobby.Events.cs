using System.Collections;
using Halvex;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using Event = Qel.Logics.Event;
using Item = Qel.Logics.Item;

public static partial class ProtocolLobby
{
    public static IEnumerator RequestEventList(Coroutine task, Action? callback) =>
        Ask<EventListResp>(task, new EventListReq(), Event.instance.ResponseEventList, after: () => OnEventNews(callback),
            quietly: callback is null);

    public static IEnumerator RequestEventProgress(Coroutine task, short eventType, Action? callback) =>
        Ask<EventProgressResp>(task, new EventProgressReq { EventType = eventType },
            static answer => Event.instance.ResponseEventUpdate(answer.EventProgress), after: () => OnEventNews(callback));

    public static IEnumerator RequestEventReset(Coroutine task, short eventType, Action? callback) =>
        Ask<EventResetResp>(task, new EventResetReq { EventType = eventType }, answer =>
        {
            Event.instance.ResponseEventUpdate(answer.EventProgress);
            if (answer.EventProgress is { } record) Item.instance.Take(EventPrices.OfReset(record).Item, answer.Cost);
        }, after: () => OnEventNews(callback));

    /// <summary>Takes a reward and shows it; calls back when the player has closed that.</summary>
    public static IEnumerator RequestEventReward(Coroutine task, short eventType, byte step, Action? callback) =>
        TakeEventReward(task, eventType, step, (_, rewards) => ShowEventReward(rewards, "", callback), _ => callback?.Invoke());

    /// <summary>Takes a reward; showing it is left to the caller.</summary>
    public static IEnumerator RequestEventReward(Coroutine task, short eventType, byte step, Action<EventRewardResp>? callback) =>
        TakeEventReward(task, eventType, step, (answer, _) => callback?.Invoke(answer), callback);

    public static IEnumerator RequestEventRewardDrawingBoard(Coroutine task, Qel.Logics.RequestDrawingBoardInfo requestInfo) =>
        TakeEventReward(task, requestInfo.eventType, requestInfo.step,
            (_, rewards) =>
                Event.instance.RequestEventProgress(requestInfo.eventType,
                    () => ShowEventReward(rewards, FoundSpecialCell(requestInfo) ? 11000605.zorSystemString() : "", requestInfo.callback)),
            _ => requestInfo.callback?.Invoke());

    public static IEnumerator RequestEventRouletteReward(Coroutine task, short eventType, Action<EventRewardResp>? callback)
    {
        yield return Send<EventRewardResp>(task, new EventRewardReq { EventType = eventType, Step = 0 });
        if (Receive<EventRewardResp>(task, timeOutLog: TimeOutLog + " for Roulette") is not { } answer) yield break;
        if (answer.Result) Event.instance.ResponseEventReward(eventType, 0, answer);
        int told = ShownMessages.Count;
        callback?.Invoke(answer);
        Explain(answer, told);
    }

    public static IEnumerator RequestSummerEvent(Coroutine task, int mixIndex, Action<ItemMixResp>? callback) =>
        Ask<ItemMixResp>(
            task,
            new ItemMixReq
            {
                MixTypeValue = (short)MixType.EventItemMix,
                MixTableIndex = mixIndex,
                MixCount = 1,
            },
            answer =>
            {
                var row = ItemMixTable.GetData(mixIndex);
                foreach (var (item, count) in row.ResourceIndex.Zip(row.ResourceCount))
                    if (item > 0)
                        Item.instance.RemoveItem(item, count);
                callback?.Invoke(answer);
            }
        );

    private static void OnEventNews(Action? callback)
    {
        UpdateEventChecker.TempInstance.BroadCast();
        callback?.Invoke();
    }

    /// <summary>What comes at once goes to <paramref name="show"/>; all other ends go to <paramref name="callback"/>.</summary>
    private static IEnumerator TakeEventReward(Coroutine task, short eventType, byte step,
        Action<EventRewardResp, Rewards?> show, Action<EventRewardResp>? callback) =>
        Ask<EventRewardResp>(task, new EventRewardReq { EventType = eventType, Step = step }, answer =>
        {
            bool mailed = ComesByMail(eventType, step);
            Event.instance.ResponseEventReward(eventType, step, answer);
            if (answer.Rewards is not null)
            {
                var rewards = ItemHelper.GetDeleteDummyItemRewards(answer.Rewards);
                ItemHelper.ProcessRewards(rewards, true);
                show(answer, rewards);
                return;
            }
            if (mailed) Dialog.Note(Texts.SentByMail);
            else QelDebug.LogError($"RequestEventReward - Cannot receive reward! (eventType: {eventType}, step: {step})");
            callback?.Invoke(answer);
        }, refused: answer =>
        {
            Event.instance.RequestEventList(() => callback?.Invoke(answer));
        });

    private static bool ComesByMail(short eventType, byte step)
    {
        if (eventType is not ((short)EventData.Access_event or (short)EventData.Special_7Days)) return false;
        if (Event.instance.GetEventProgress((EventData)eventType) is not { } progress) return false;
        int kind = EventAdminTable.GetData(progress.EventIndex).EventDataValue01;
        var row = LoginRewardTable.table_.Values.FirstOrDefault(r => r.RewardType == kind && r.Attendance == step);
        return row is not null && row.eMailType != MailType.None;
    }

    private static void ShowEventReward(Rewards? rewards, string description, Action? closed) =>
        UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
        {
            if (popup == null)
            {
                closed?.Invoke();
                return;
            }
            popup.SetTitle(Texts.Rewards);
            if (description.Length > 0) popup.SetDesc(description);
            popup.SetRewards(rewards, closed, true);
            popup.SetMaxDesc(false);
        });

    /// <summary>Whether the cell that this claim has opened is one of the special ones.</summary>
    private static bool FoundSpecialCell(Qel.Logics.RequestDrawingBoardInfo requestInfo)
    {
        if (requestInfo.completeSlotList is not { } known) return false;
        if (Event.instance.GetEventProgress((EventData)requestInfo.eventType) is not { } progress) return false;
        var opened = Event
            .instance.GetDrawingBoardList(progress)
            .Find(cell => cell.Count == 0 && cell.Type != 0 && !known.Contains(cell.Type));
        return opened?.Evolve == 1;
    }
}
