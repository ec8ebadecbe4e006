/*
 * Sends the account's mastery requests and takes in the replies. A reply passes through Take,
 * which stores the learned skills and the presets and then copies those presets as the saved
 * state. UndoChoices goes back to that saved state, and SetPresetName writes to both sides.
 * Screens hear of changes through the broadcasts.
 */
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <remarks>The server counts presets from 1.</remarks>
public partial class Mastery
{
    public const int OutOfTurnText = 3133;
    private const int AppliedText = 60110008;

    /// <summary>A save on its way: the preset as the server counts it, and the group that has changed.</summary>
    public record struct SaveMasteryInfo(int PresetIndex, int GroupId);

    public static void RequestMasterySkills() => RequestMasterySkills(null);
    public static void RequestMasterySkills(Action? callBack) => ClientCoroutine.Start(ProtocolLobby.RequestMasterySkills, callBack);

    public void ReceiveMasterySkills(MasterySkillsResp resp)
    {
        MasteryRepository.SkillList = resp.SkillList ?? [];
        Take(resp);
        if (ActivePresetIndex == 0) ActivePresetIndex = MaxPresetIndex;
    }

    private void Take(MasterySkillsResp resp)
    {
        // The sets must be stored before the cloning: MasterySetClone reads the presets back
        // through GetSelectMasteryInfo and uses its argument only for a null check.
        MasteryRepository.SetEnableSkills(resp.SkillList);
        MasteryRepository.MasterySets = resp.Mastery;
        MasterySetClone(resp.Mastery);
    }

    /// <summary>
    /// The flag only picks the message; the save is sent either way.
    /// </summary>
    public void SaveActiveMasteryPreset(int groupId, bool isSaveComplte) =>
        SavePreset(ActivePresetIndex, groupId, () => Dialog.Note(isSaveComplte ? AppliedText : OutOfTurnText));

    public void SavePreset(int presetIndex, int groupId, Action? afterCallback)
    {
        // A copy is sent, so edits made while the request runs do not reach it.
        if (GetSelectMasteryInfoClone(presetIndex) is not { } copy) return;
        QelDebug.Log($"<color=red>[Mastery]</color> SavePreset( <color=yellow>{presetIndex}</color> ) : {copy}");
        RequestSavePreset(new(presetIndex + 1, groupId), copy, afterCallback);
    }

    public void RequestSavePreset(SaveMasteryInfo masteryInfo, SelectMasteryInfo saveInfo, Action? afterCallback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestSaveFellowShipSkillPreset, masteryInfo, saveInfo, afterCallback);

    /// <summary>Goes back to the choices that the server knows.</summary>
    public void UndoChoices(int presetIndex)
    {
        if (
            MasteryRepository.GetOriginalSelectMasteryInfo(presetIndex) is not { } saved
            || GetSelectMasteryInfo(presetIndex) is not { } live
        )
            return;
        // The live preset is filled, not replaced, so references to it still hold, but its
        // SelectSkill list and entries are new objects.
        CopyMasteryPreset(saved, live);
        SelectMasteryPreset.TempInstance.BroadCast();
    }

    /// <summary>The name holds once the server has accepted it.</summary>
    public void SetPresetName(int presetIndex, string presetName)
    {
        if (GetSelectMasteryInfo(presetIndex) is null) return;
        // Preset 2 here is slot 3 for the server.
        RequestMasteryPresetName(presetIndex + 1, presetName, () =>
        {
            // Both presets are looked up again because another reply may have replaced them
            // meanwhile. The saved one is renamed too, or UndoChoices would bring the old name
            // back.
            GetSelectMasteryInfo(presetIndex)?.Name = presetName;
            MasteryRepository.GetOriginalSelectMasteryInfo(presetIndex)?.Name = presetName;
            RenameMasteryPreset.TempInstance.BroadCast();
        });
    }

    public void RequestMasteryPresetName(int slot, string name, Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestMasterySkillName, slot, name, callback);

    public void RequestAddMasterySkill(int groupIndex, int skillIndex) =>
        ClientCoroutine.Start(ProtocolLobby.RequestAddMasterySkill, groupIndex, skillIndex);

    public void ReceiveOpenSkill(bool result, int groupIndex)
    {
        if (!result) return;
        Knightage.instance.ProcessPayment(ContentsType.MasterySkill_Prepay, GetSkillGroup(groupIndex).level);
        ClientCoroutine.Start(task => ProtocolLobby.RequestOpenMasterySkill(task, groupIndex, OnOpenSkill));
    }

    public void OnOpenSkill(int groupIndex, MasterySkillsResp? resp)
    {
        if (resp is null) return;
        // Set before Take, so that the stored sets name the preset that is active here.
        resp.Mastery?.ActiveSlot = ActivePresetIndex;
        Take(resp);
        SelectMasteryPreset.TempInstance.BroadCast();
        ApplyMasterySkill.TempInstance.BroadCast();
    }
}
