/*
 * Sends lobby requests as coroutines and passes each answer to the logic it concerns, such as
 * items, guild, mastery, spirits or ranking. The short methods give a request and an answer
 * handler to Ask, AskGuild or AskGuildList. RequestGuildAcceptJoinList and UseExpItemToHero use
 * Send themselves: the first sends one request per member, the second passes on even a missing
 * answer. Where a handler also runs a caller's callback, it updates the client's own state first,
 * so the callback sees the new state.
 */
using System.Collections;
using Halvex;
using Qel.Consts;
using Qel.Logics;
using Qel.Shared;
using Qel;
using QelNotify.Lobby;
using QelNotify;
using GuildLogic = Qel.Logics.Guild;
using ItemLogic = Qel.Logics.Item;
using Mastery = Qel.Logics.Mastery;
using OccupyPvP = Qel.Logics.OccupyPvP;
using Party = Qel.Logics.Party;
using SpiritLogic = Qel.Logics.Spirit;
using User = Qel.Logics.User;

public static partial class ProtocolLobby
{
    public static IEnumerator RequestEquipItemInventory(Coroutine task) =>
        Ask<EquipItemInventoryListResp>(
            task,
            new EquipItemInventoryListReq(),
            static answer => ItemLogic.instance.OnEquipItemInventory(answer.Gears)
        );

    public static IEnumerator RequestGuildInvitationUserList(Coroutine task, Action? callBack) =>
        AskGuildList<GuildInvitationUserListResp>(task, new GuildInvitationUserListReq(), answer =>
        {
            // Without a WaitUserList in the answer, ListUsers is given null, and the callback
            // still runs.
            ListUsers(answer.WaitUserList?.Select(GuildLogic.ConvertUserRecord));
            callBack?.Invoke();
        });

    /// <summary>
    /// The action code that makes a GuildManagerReq a renaming. It is part of the protocol, so it
    /// can't be changed on the client alone.
    /// </summary>
    private const byte SetName = 14;

    public static IEnumerator RequestEditGuildName(Coroutine task, string guildName) =>
        AskGuild<GuildManagerResp>(task, new GuildManagerReq { ActionCode = SetName, Guild = new() { Name = guildName } }, static _ =>
        {
            // The cost is taken from the local count when the answer is handled, not when the
            // request is sent.
            User.instance.ChangeResource(eResrouceType.Dia, -GuildConst.GuildRenameCost, true);
            GuildLogic.RefreshMyGuildInfo();
        });

    /// <summary>
    /// Accepts or declines waiting users one after another: each answer is awaited before the next
    /// request goes out. A single message at the end covers the whole run.
    /// </summary>
    public static IEnumerator RequestGuildAcceptJoinList(
        Coroutine task,
        List<GuildUserRecord> memberRecords,
        bool isAccept,
        Action? callBack
    )
    {
        // Holds only the latest refusal. If the first and third of three members are refused, the
        // third one's answer is kept.
        Response? refusal = null;
        // The loop pauses at each request, and other code may change the list meanwhile, which
        // would make a foreach over the list itself throw. The copy also fixes who is handled.
        foreach (var member in memberRecords.ToArray())
        {
            yield return Send<GuildWaitUserCheckResp>(task, new GuildWaitUserCheckReq { WaitUserId = member.UserId, IsOk = isAccept });
            if (Receive<GuildWaitUserCheckResp>(task) is not { } answer)
            {
                // One missing answer ends the whole run: later members aren't sent and the
                // callback isn't run, but members already handled stay so. FreeGuild is called on
                // this way out as well as at the end.
                FreeGuild();
                yield break;
            }
            if (!answer.Result) refusal = answer;
        }
        // Accepting ends with one text: 4172 if nobody was refused, which includes an empty list,
        // otherwise 4167. Declining says nothing unless a refusal has to be explained.
        if (isAccept) Tell((refusal is null ? 4172 : 4167).zorSystemString());
        else if (refusal is not null) Explain(refusal, ShownMessages.Count);
        // The callback hangs on the guild info request, so it can work with the refreshed guild.
        GuildLogic.instance.RequestMyGuildInfo(_ => callBack?.Invoke());
        FreeGuild();
    }

    /// <summary>
    /// The handler is bound to the item logic instance that exists when the request is made, not
    /// when the answer arrives.
    /// </summary>
    public static IEnumerator RequestEssenceCompose(Coroutine task, short composeType, int indexMaterial, int countMaterial) =>
        Ask<EssenceAssemblyResp>(task,
            new EssenceAssemblyReq { CombineTypeValue = composeType, SrcItemId = indexMaterial, SrcItemCount = countMaterial },
            ItemLogic.instance.ResponseEssenceCompose);

    public static IEnumerator UseExpItemToHero(Coroutine task, long heroId, int itemIndex, int itemCount)
    {
        // The flag is on only while the request is under way, and is cleared before the answer is
        // applied.
        Flag.On(eAdder.hero_exp_up);
        yield return Send<HeroExpResp>(task, new HeroExpReq { HeroId = heroId }, Block.Quiet);
        UIBlocking.Off();
        Flag.Off(eAdder.hero_exp_up);
        // A missing result, or one of another type, becomes null here. ResponseUseExpItemToHero
        // and Explain are still called, so both have to accept null.
        var answer = task.Result as HeroExpResp;
        ItemHelper.ResponseUseExpItemToHero(answer, heroId, itemIndex, itemCount);
        Explain(answer, ShownMessages.Count);
    }

    /// <summary>Loads the presets anew after one was opened.</summary>
    public static IEnumerator RequestOpenMasteryGroup(Coroutine task, int Index, Action<int, SelectMasteryList?>? callBack) =>
        Ask<MasterySkillsResp>(task, new MasterySkillsReq(), answer => callBack?.Invoke(Index, answer.Mastery));

    /// <summary>
    /// The handler only shows text 4315; the active index isn't stored here.
    /// </summary>
    public static IEnumerator RequestSetActiveFellowShipSkillPresetIndex(Coroutine task, int activeIndex) =>
        Ask<SelectMasteryResp>(task, new SelectMasteryReq { SelectSlot = activeIndex }, static _ => Dialog.Note(4315),
            block: Block.Quiet);

    public static IEnumerator RequestOpenMasterySkillPreset(Coroutine task, int group)
    {
        // Take serves as both of Ask's handlers and passes Result on, so that ReceiveOpenPreset
        // can tell an opened group from a refused one.
        return Ask<OpenMasterySkillsResp>(task, new OpenMasterySkillsReq { Group = group }, Take, Take);

        void Take(OpenMasterySkillsResp answer) => Mastery.instance.ReceiveOpenPreset(answer.Result, group);
    }

    public static IEnumerator RequestMissionReset(Coroutine task, int group, int mission) =>
        Ask<MissionResetResp>(task, new MissionResetReq { GroupId = group, MissionId = mission }, PubMission.ReceiveMissionReset);

    public static IEnumerator RequestChangeHeroPartyDisplay(Coroutine task, byte partyIndex, Action? callback) =>
        Ask<HeroPartyDisplayResp>(task, new HeroPartyDisplayReq { Index = partyIndex }, _ =>
        {
            // Set before the callback, so that the caller already finds the new leader team.
            SetLeaderTeam(partyIndex);
            callback?.Invoke();
        });

    /// <param name="partyId">0 for a new one.</param>
    public static IEnumerator RequestUserPartyJoin(Coroutine task, int partyId, Action<UserParty> joined) =>
        Ask<UserPartyJoinResp>(
            task,
            new UserPartyJoinReq { PartyId = partyId, Heroes = [.. Party.instance.GetPartyHeroes(DungeonType.Raid)] },
            answer => joined(answer.Party ?? new())
        );

    /// <summary>
    /// RespUserResourceStatistics does no more than call the callback, and a null callback is
    /// ignored.
    /// </summary>
    public static IEnumerator RequestUserResourceStatistics(Coroutine task, Action<GetResourceStatisticsResp>? callBack) =>
        Ask<GetResourceStatisticsResp>(task, new GetResourceStatisticsReq(), answer => User.RespUserResourceStatistics(answer, callBack));

    public static IEnumerator RequestMyPVPRank(Coroutine task, Action<bool>? respCallback)
    {
        // Inside this method Tell is the local function below, not the one that shows a text. It
        // is given for both handlers, so both outcomes update the rank display.
        return Ask<PvPRankingResp>(task, new PvPRankingReq { Count = 0, StartIndex = 0 }, Tell, Tell, block: Block.Quiet, quietly: true);

        static void Tell(PvPRankingResp answer)
        {
            // Has to come first, because PvPScore is read from the same logic next and could
            // otherwise still be the old score. BroadCast comes last so that listeners find both
            // values set.
            OccupyPvP.ReceiveMyPVPRank(answer);
            (UpdateMyRank.TempInstance.myRank, UpdateMyRank.TempInstance.myPVPPoint) = (answer.MyRank, OccupyPvP.instance.PvPScore);
            UpdateMyRank.TempInstance.BroadCast();
        }
    }

    /// <summary>
    /// Item index and count travel with the request, and the spirit logic alone deals with the
    /// answer.
    /// </summary>
    public static IEnumerator RequestSpiritLevelUp(Coroutine task, long spiritId, int itemIndex, int itemCount) =>
        Ask<SpiritLevelResp>(task, new SpiritLevelReq { SpiritId = spiritId, ItemId = itemIndex, ItemCount = itemCount },
            SpiritLogic.instance.ResponseSpiritLevelUp, timeOutLog: TimeOutLogWithColon);

    public static IEnumerator RequestSpiritSkillUp(Coroutine task, long spiritId, int skillId, int skillLevel) =>
        Ask<SpiritSkillUpResp>(task, new SpiritSkillUpReq { SpiritId = spiritId, SkillId = skillId, SkillLevel = skillLevel },
            SpiritLogic.instance.ResponseSpiritSkillUp, timeOutLog: TimeOutLogWithColon);

    public static IEnumerator RequestEssenceComposeChain(Coroutine task, short composeType, Action? callBack)
    {
        // The materials and the result are taken from the item logic's own fields, so these must
        // be filled before the call; only the combine type comes from the caller.
        var items = ItemLogic.instance;
        var request = new EssenceAssemblyChainReq
        {
            CombineTypeValue = composeType,
            SrcItem = items.srcItemList_,
            DstItemId = items.dstItemId_,
            DstItemCount = items.dstItemCount_,
        };
        return Ask<EssenceAssemblyChainResp>(task, request, answer =>
        {
            // Runs before the callback, so the caller finds the items already updated.
            items.ResponseEssenceComposeChain(answer);
            callBack?.Invoke();
        });
    }
}
