using System.Collections;
using Halvex;
using Qel.Shared;
using Battle = Qel.Logics.Battle;
using BattleArray = Qel.Logics.BattleArray;
using PartyLogic = Qel.Logics.Party;
using User = Qel.Logics.User;

public static partial class ProtocolLobby
{
    private const double PartyTime = 30;

    /// <summary>Saves every preset that was changed. Stops at the first that the server doesn't answer.</summary>
    public static IEnumerator PartiesSave(Coroutine task, byte partyType, Action? repCallBack)
    {
        bool broadcast = OthersSee(partyType);
        QelDebug.Log($"<color=yellow>PartySave</color> Request <color=orange>Normal</color> (PartyType: <color=red>{partyType}</color>)");
        UIBlocking.On(true);
        Response? refusal = null;
        var parties = PartyLogic.instance.Parties;
        for (int i = 0, count = parties.Count; i < count; i++)
        {
            var party = parties[i];
            if (party is not { IsModified: true }) continue;
            if (party.IsEmpty)
            {
                QelDebug.Log($"PartiesSave - Cannot save empty party (Index: {i})");
                party.Revert();
                continue;
            }
            yield return Send<HeroPartySaveResp>(task, SaveOf(party, partyType, i, broadcast), Block.None, PartyTime, 1);
            if (Receive<HeroPartySaveResp>(task, Block.None, TimeOutLogWithColon) is not { } answer) break;
            if (answer.Result) party.SetModifiedFalse();
            else if (refusal is null) Explain(refusal = answer, ShownMessages.Count);
        }
        UIBlocking.Off();
        repCallBack?.Invoke();
    }

    public static IEnumerator PartySave(Coroutine task, int partyIndex, DungeonType dungeonType, Action? repCallBack)
    {
        if (PartyLogic.instance.GetParty(dungeonType, partyIndex) is not { IsEmpty: false } party)
        {
            repCallBack?.Invoke();
            return Nothing();
        }
        byte partyType = PartyLogic.GetPartyType(dungeonType);
        return Ask<HeroPartySaveResp>(task, SaveOf(party, partyType, partyIndex, OthersSee(partyType)), _ => party.SetModifiedFalse(),
            after: repCallBack, seconds: PartyTime, retries: 1, timeOutLog: TimeOutLogWithColon);
    }

    /// <summary>Chooses the preset that a content uses.</summary>
    public static IEnumerator PartySelectSave(Coroutine task, int index, byte type, Action? repCallBack) =>
        Ask<BattleArraySelectResp>(task, new BattleArraySelectReq { PartyIndex = (byte)index, PartyType = type }, after: () =>
        {
            PartyLogic.instance.SetContentsPartyIndexChange(type, index);
            repCallBack?.Invoke();
        }, timeOutLog: TimeOutLogWithColon);

    /// <summary>Chooses the preset that friends meet.</summary>
    public static IEnumerator HeroPartyDisplay(Coroutine task, int partyIndex) =>
        Ask<HeroPartyDisplayResp>(task, new HeroPartyDisplayReq { Index = (byte)partyIndex }, _ =>
        {
            SetLeaderTeam(partyIndex);
            Dialog.Note(4920);
        }, timeOutLog: TimeOutLogWithColon);

    private static void SetLeaderTeam(int preset)
    {
        PartyLogic.instance.SetContentsPartyIndexChange(DungeonType.Friendly, preset);
        Qel.Logics.Friendly.instance.SetPrevPartyPresetIndex();
    }

    public static IEnumerator RequestPartySetAdd(Coroutine task, short nextStep, Action? callback) =>
        Ask<PartySetAddResp>(task, new PartySetAddReq { PartySetStep = (sbyte)nextStep }, answer =>
        {
            PayExpansion(ExpansionType.TeamSet, nextStep, answer.Cost);
            callback?.Invoke();
        });

    /// <summary>Raises a skill of one of the formation's lines.</summary>
    public static IEnumerator RequestBattleArrayUpgrade(Coroutine task, int skillIndex, bool preUpgrade) =>
        Ask<BattleArrayUpgradeResp>(
            task,
            new BattleArrayUpgradeReq { Type = BattleArray.instance.GetSkillPos(skillIndex) + 1, InCash = preUpgrade },
            answer => BattleArray.instance.ResponseSkillUpgrade(answer, skillIndex)
        );

    public static IEnumerator RequestBattleArrayChoose(Coroutine task, Action? callback)
    {
        var lines = BattleArray.instance;
        var request = new BattleArrayChooseReq
        {
            Forward = (byte)lines.GetApplySkillPos(BattleArrayLine.Front),
            Middle = (byte)lines.GetApplySkillPos(BattleArrayLine.Middle),
            Backward = (byte)lines.GetApplySkillPos(BattleArrayLine.Back),
        };
        return Ask<BattleArrayChooseResp>(task, request, answer =>
        {
            lines.ResponseBattleArrayChoose(answer);
            callback?.Invoke();
        });
    }

    /// <summary>Whether the other players in the room must hear of the change.</summary>
    private static bool OthersSee(byte partyType) =>
        partyType is PartyType.Raid or PartyType.DeathMatch or PartyType.CompetitionPVP && Battle.instance.GetMyInfo() is not null;

    private static HeroPartySaveReq SaveOf(Qel.Objects.Party party, byte partyType, int index, bool broadcast)
    {
        QelDebug.Log($"<color=yellow>HeroPartySaveReq</color> (herocount: {party.HeroList().Count}, index: <color=orange>{index}</color>, "
            + $"spiritid: {party.Spirit}, mastery: {party.MasteryPreset})");
        return new()
        {
            Type = partyType,
            Index = (byte)index,
            Heroes = party.HeroPartyList(),
            BroadCast = broadcast,
            SpiritId = party.Spirit,
            Mastery = (byte)party.MasteryPreset,
        };
    }

    /// <summary>Takes what one more step of an expansion has cost. False when the tables know no such expansion.</summary>
    private static bool PayExpansion(ExpansionType type, int nextStep, int cost)
    {
        int step = Math.Max(nextStep - 1, 0);
        if (User.instance.GetExpansionTable(type, (short)step) is not { } row)
        {
            QelDebug.LogError($"ExpansionTable is null!!! [ type : {type}, step : {step} ]");
            return false;
        }
        User.instance.ChangeResource(ItemHelper.GetResourceType(row.ItemIndex), -cost, true);
        return true;
    }
}
