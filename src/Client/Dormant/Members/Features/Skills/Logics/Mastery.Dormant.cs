/*
 * Handles opening, activating and comparing mastery presets. Opening runs in steps: the price
 * dialog starts the request, ReceiveOpenPreset pays and asks for the preset's contents, and
 * OnOpenPreset stores them and broadcasts the result. The repository holds a live preset and an
 * original copy, which are compared to find unsaved changes.
 */
using Qel.Shared;
using QelNotify;
using FellowShipSkillGroup = Qel.Objects.Mastery.FellowShipSkillGroup;

namespace Qel.Logics;

public partial class Mastery
{
    private const int OpenPresetText = 4306;

    /// <summary>Offers one more preset.</summary>
    public void RequestOpenPreset()
    {
        // Offers MinPresetIndex while that preset doesn't exist yet, and page 0 once it does.
        int page = GetSelectMasteryInfo(MinPresetIndex) is null ? MinPresetIndex : 0;
        if (Knightage.instance.GetKnightageCostTable(ContentsType.MastaryPage_Normal, page) is not { } price)
        {
            QelDebug.LogError($"No price for mastery preset {page}");
            return;
        }
        Dialog.AskPrice(
            OpenPresetText,
            Helpers.ItemHelper.GetResourceType(price.ItemIndex),
            price.ItemCount,
            () => ClientCoroutine.Start(ProtocolLobby.RequestOpenMasterySkillPreset, page)
        );
    }

    public void ReceiveOpenPreset(bool result, int presetIndex)
    {
        if (!result) return;
        // Payment is taken only here, after the server has accepted, so a refused request costs
        // nothing.
        Knightage.instance.ProcessPayment(ContentsType.MastaryPage_Normal, presetIndex);
        ClientCoroutine.Start(task => ProtocolLobby.RequestOpenMasteryGroup(task, presetIndex, OnOpenPreset));
    }

    public void OnOpenPreset(int presetIndex, SelectMasteryList? mastery)
    {
        // A null mastery list stores a null preset.
        MasteryRepository.SetSelectMasteryInfo(presetIndex, GetMasteryPreset(presetIndex, mastery));
        // Copies the preset just stored as the original, so it has to follow the line above for
        // the comparison to start out equal.
        SetOriginalMasterySetClone(presetIndex);
        // The event object is shared, so the index must be set before the broadcast.
        OpenMasteryPreset.TempInstance.openPresetIndex = presetIndex;
        OpenMasteryPreset.TempInstance.BroadCast();
    }

    public void RequestSetActivePresetIndex(int presetIndex) =>
        ClientCoroutine.Start(ProtocolLobby.RequestSetActiveFellowShipSkillPresetIndex, presetIndex);

    public FellowShipSkillGroup GetFellowShipSkillGroup(int group) => GetSkillGroup(group);
    public int GetSkillGroupCount() => MasterGroups.Count;
    public int GetFellowShipSkillGroupCount() => MasterGroups.Count;
    public IEnumerator<KeyValuePair<int, FellowShipSkillGroup>> GetSkillGroupEnumerator() => MasterGroups.GetEnumerator();
    public SelectMasteryInfo? GetMasteryPreset(int presetIndex, SelectMasteryList? mastery) => mastery?.GetPreset(presetIndex);

    /// <summary>The preset is as it was saved.</summary>
    public bool IsEqualSelecMasteryInfo(int presetIndex)
    {
        // With either side missing there is nothing to compare, and the preset counts as
        // unchanged.
        if (
            MasteryRepository.GetOriginalSelectMasteryInfo(presetIndex) is not { } saved
            || GetSelectMasteryInfo(presetIndex) is not { } live
        )
            return true;
        // A saved preset without a name matches any live name. Choices are compared in order, so
        // the same skills in another order count as a change.
        return (string.IsNullOrEmpty(saved.Name) || saved.Name == live.Name) && Choices(saved).SequenceEqual(Choices(live));

        static IEnumerable<(int, int)> Choices(SelectMasteryInfo preset) =>
            (preset.SelectSkill ?? []).Select(static entry => (entry.Group, entry.SkillCode));
    }

    /// <summary>
    /// Presets that don't exist are left out, so a position in this list isn't a preset index: with
    /// presets 0 and 2 only, position 1 holds the name of preset 2.
    /// </summary>
    public List<string> GetMasteryPresetNameList() =>
        [
            .. Enumerable
                .Range(0, KnightageRules.MasteryPresets)
                .Where(index => GetSelectMasteryInfo(index) is not null)
                .Select(GetPresetName),
        ];
}
