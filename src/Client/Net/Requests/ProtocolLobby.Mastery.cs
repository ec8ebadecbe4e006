using System.Collections;
using Halvex;
using Qel.Flags.Logic;
using Qel.Shared;
using Mastery = Qel.Logics.Mastery;

public static partial class ProtocolLobby
{
    public static IEnumerator RequestMasterySkills(Coroutine task, Action? callBack) =>
        Ask<MasterySkillsResp>(task, new MasterySkillsReq(), answer =>
        {
            ReceiveLogicData.SetReceived(eDataType.Mastery);
            Mastery.instance.ReceiveMasterySkills(answer);
            callBack?.Invoke();
        }, static _ => ReceiveLogicData.SetReceived(eDataType.Mastery), quietly: callBack is null);

    public static IEnumerator RequestMasterySkillName(Coroutine task, int presetIndex, string name, Action? callback) =>
        Ask<MasterySkillSlotNameResp>(task, new MasterySkillSlotNameReq { Slot = presetIndex, Name = name }, _ => callback?.Invoke(),
            block: Block.Quiet);

    /// <summary>Loads the skills anew after one of a group was opened.</summary>
    public static IEnumerator RequestOpenMasterySkill(Coroutine task, int Index, Action<int, MasterySkillsResp>? callBack) =>
        Ask<MasterySkillsResp>(task, new MasterySkillsReq(), answer => callBack?.Invoke(Index, answer));

    public static IEnumerator RequestAddMasterySkill(Coroutine task, int groupIndex, int skillIndex)
    {
        return Ask<AddMasterySkillResp>(task, new AddMasterySkillReq { Group = groupIndex, SkillCode = skillIndex }, Take, Take);

        void Take(AddMasterySkillResp answer) => Mastery.instance.ReceiveOpenSkill(answer.Result, groupIndex);
    }

    public static IEnumerator RequestSaveFellowShipSkillPreset(
        Coroutine task,
        Mastery.SaveMasteryInfo masteryInfo,
        SelectMasteryInfo saveInfo,
        Action? afterCallback
    ) =>
        Ask<SelectMasterySkillsResp>(
            task,
            new SelectMasterySkillsReq
            {
                SelectSlot = masteryInfo.PresetIndex,
                MasteryInfo = saveInfo,
                Group = masteryInfo.GroupId,
            },
            _ =>
            {
                Mastery.instance.SetOriginalSelectMasteryInfo(masteryInfo.PresetIndex - 1, saveInfo);
                afterCallback?.Invoke();
            },
            _ => Mastery.instance.UndoChoices(masteryInfo.PresetIndex - 1),
            block: Block.Quiet
        );
}
