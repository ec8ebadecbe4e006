/*
 * Keeps which skill is applied to each of the three lines and what level each skill has, as the
 * server reports them. The info reply fills both, while the choose reply replaces only the applied
 * positions and the upgrade reply only one level. Skills are stored by position and not by id, so
 * most lookups first translate through GetApplySkillIndexOfSkillPos or its inverse GetSkillPos.
 * The table rows are grouped once in OnInit, which has to run before GetSkillIndexInTable can find
 * anything.
 */
using System.Collections;
using Halvex;
using Qel.Flags.Logic;
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <summary>The skills of the three lines, one of which is applied to each. The server names them by positions, which go like a party's
/// slots.</summary>
public partial class BattleArray : BaseLogic<BattleArray>
{
    /// <summary>
    /// Holds a position for each line, not a skill id. A line without an entry falls back to its
    /// first slot in GetApplySkillPos.
    /// </summary>
    private readonly Dictionary<BattleArrayLine, int> selectArraySkillPosList_ = [];
    private Dictionary<BattleArrayLine, List<BattleArrayTable>> battleArrayTables_ = [];
    /// <summary>
    /// Indexed by skill position. It is empty until the info reply arrives, and a position past its
    /// end reads as level 1.
    /// </summary>
    private List<int> levels_ = [];

    public override void OnInit()
    {
        // Rows with an Index below 1 never reach the lists, so they can't be picked by
        // GetSkillIndexInTable.
        battleArrayTables_ = BattleArrayTable.table_.Values.Where(static row => row.Index >= 1).Lists(static row => row.eBattleArrayLine);
        selectArraySkillPosList_.Clear();
    }

    public override void OnCleanUp() => selectArraySkillPosList_.Clear();

    /// <summary>
    /// The index counts from 0 within the line's list and is not the row's own Index. An unknown
    /// line or an index outside the list gives 0.
    /// </summary>
    public int GetSkillIndexInTable(BattleArrayLine type, int index) =>
        battleArrayTables_.GetValueOrDefault(type)?.ElementAtOrDefault(index)?.Skill ?? 0;

    /// <summary>
    /// A position outside the slots gives -1 instead of failing.
    /// </summary>
    public int GetApplySkillIndexOfSkillPos(int skillPos) => skillPos is >= 0 and < PartyRules.Slots ? PartyPower.LineSkill(skillPos) : -1;

    /// <summary>0 for a skill that no line has.</summary>
    public int GetSkillPos(int skillIndex)
    {
        // Inverts GetApplySkillIndexOfSkillPos by trying each position in turn, so the lowest
        // position wins.
        for (int position = 0; position < PartyRules.Slots; position++)
            if (GetApplySkillIndexOfSkillPos(position) == skillIndex) return position;
        return 0;
    }

    public int GetBattleArraySkillLevel(int skillIndex) =>
        GetSkillPos(skillIndex) is var position && position < levels_.Count ? levels_[position] : 1;

    public void SetBattleArraySkillLevel(int skillIndex, int level)
    {
        int position = GetSkillPos(skillIndex);
        if (position < levels_.Count) levels_[position] = level;
    }

    public void SetApplySkillPos(BattleArrayLine line, int pos) => selectArraySkillPosList_[line] = pos;
    public int GetApplySkillPos(BattleArrayLine line) => selectArraySkillPosList_.GetValueOrDefault(line, PartyRules.FirstSlot(line));
    public int GetApplySkillIndex(BattleArrayLine line) => GetApplySkillIndexOfSkillPos(GetApplySkillPos(line));
    public bool GetExistApplySkill(int skillIndex) => PartyRules.Lines.Any(line => GetApplySkillIndex(line) == skillIndex);

    public static void RequestBattleArrayInfo() => ClientCoroutine.Start(AskForInfo);

    private static IEnumerator AskForInfo(Coroutine task)
    {
        return ProtocolLobby.Ask<BattleArrayInfoResp>(
            task,
            new BattleArrayInfoReq(),
            instance.ResponseBattleArrayInfo,
            after: Received,
            missing: Received,
            block: ProtocolLobby.Block.None,
            quietly: true
        );

        // Passed for both outcomes, so a missing answer also marks this data as received.
        static void Received() => ReceiveLogicData.SetReceived(eDataType.BattleArray);
    }

    public void ResponseBattleArrayInfo(BattleArrayInfoResp resp)
    {
        // A missing list becomes an empty one, after which each skill reads as level 1.
        levels_ = resp.Levels ?? [];
        Apply(resp.Forward, resp.Middle, resp.Backward);
    }

    /// <summary>Tells the server which skills are applied now.</summary>
    public void RequsetBattleArrayChoose(Action? callback) => ClientCoroutine.Start(ProtocolLobby.RequestBattleArrayChoose, callback);

    public void ResponseBattleArrayChoose(BattleArrayChooseResp resp)
    {
        Apply(resp.Forward, resp.Middle, resp.Backward);
        // Sent after Apply, so that listeners read the new positions.
        KnightageFormationApplySkills.TempInstance.BroadCast();
    }

    public void RequestSkillUpgrade(int skillIndex, bool preUpgrade) =>
        ClientCoroutine.Start(ProtocolLobby.RequestBattleArrayUpgrade, skillIndex, preUpgrade);

    public void ResponseSkillUpgrade(BattleArrayUpgradeResp resp, int skillIndex)
    {
        // The reply carries the new level itself, not a step to add.
        SetBattleArraySkillLevel(skillIndex, resp.Level);
        // Overrun picks the currency: a Cost of 300 takes 300 Dia when it is set and 300 Gold
        // otherwise.
        User.instance.ChangeResource(resp.Overrun ? eResrouceType.Dia : eResrouceType.Gold, -resp.Cost, true);
        KnightageFormationSkillLevelUp.TempInstance.skillIndex = skillIndex;
        KnightageFormationSkillLevelUp.TempInstance.BroadCast();
    }

    private void Apply(int front, int middle, int back)
    {
        SetApplySkillPos(BattleArrayLine.Front, front);
        SetApplySkillPos(BattleArrayLine.Middle, middle);
        SetApplySkillPos(BattleArrayLine.Back, back);
    }
}
