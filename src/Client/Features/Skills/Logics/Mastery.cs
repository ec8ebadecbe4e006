using Host;
using Qel.Flags.Logic;
using Qel.Shared;

namespace Qel.Logics;

[Pending("mastery")]
public class Mastery : BaseLogic<Mastery>
{
    /// <summary>A preset that waits to be saved.</summary>
    public class SaveMasteryInfo
    {
        public int presetIndex;
        public int groupId;
    }

    public int ActivePresetIndex { get; set; }

    [Pending("mastery")]
    public static void RequestMasterySkills()
    {
        Pending.Note();
        ReceiveLogicData.SetReceived(eDataType.Mastery);
    }

    [Pending("mastery")]
    public string GetPresetName(int presetIndex)
    {
        Pending.Note();
        return "";
    }

    [Pending("mastery")]
    public void SetPresetName(int presetIndex, string presetName) => Pending.Note();

    [Pending("mastery")]
    public void OnOpenPreset(int presetIndex, SelectMasteryList? mastery) => Pending.Note();

    [Pending("mastery")]
    public void OnOpenSkill(int groupIndex, MasterySkillsResp resp) => Pending.Note();

    [Pending("mastery")]
    public void ReceiveMasterySkills(MasterySkillsResp resp) => Pending.Note();

    [Pending("mastery")]
    public void ReceiveOpenPreset(bool result, int presetIndex) => Pending.Note();

    [Pending("mastery")]
    public void ReceiveOpenSkill(bool result, int groupIndex) => Pending.Note();

    [Pending("mastery")]
    public void SetOriginalSelectMasteryInfo(int presetIndex, SelectMasteryInfo? info) => Pending.Note();
}
