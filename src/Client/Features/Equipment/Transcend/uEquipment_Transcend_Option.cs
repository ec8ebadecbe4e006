using Host;
using Qel.Consts;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>What an option is worth at its cap of a step. It hides for an option that the piece lacks.</summary>
public class uEquipment_Transcend_Option : QelScenelet, ILook
{
    private const string COLORFORMAT1 = "<color=#FFE08A>{0}</color>", COLORFORMAT2 = "<color=#7DE040>{0} ({1})</color>";

    [Ui] private QelText statusType_, statusValue_;

    Box ILook.Look() => Row(Label(out statusType_).Grow(), Label(out statusValue_).Right()).On("inset").Pad(10, 0).Height(32);

    /// <summary>The option whose cap rises with that step, or -1.</summary>
    public static int GetUpLevelOptionIndex(int step) =>
        Array.IndexOf(
            [ItemConst.ReforgeLevelUp_Transcend1, ItemConst.ReforgeLevelUp_Transcend2, ItemConst.ReforgeLevelUp_Transcend3],
            step
        );

    /// <param name="nextGain">Whether the line stands out, with what the next step adds.</param>
    public void Init(Piece piece, int step, int slot, bool nextGain)
    {
        SceneObject.SetActive(piece.GetOptionTable(slot) is not null);
        if (!SceneObject.ActiveSelf) return;
        float AtCap(int at) => piece.GetExtraStatusValueForNextLevel(slot, ItemConst.GetMaxOptionLevel(at, slot));
        var (name, value) = (piece.OptionName(slot), piece.OptionValue(slot, AtCap(step)));
        statusType_.text = nextGain ? string.Format(COLORFORMAT1, name) : name;
        statusValue_.text = nextGain
            ? string.Format(COLORFORMAT2, value, piece.OptionGain(slot, AtCap(Math.Max(step - 1, 0)), AtCap(step)))
            : value;
    }
}

/// <summary>All options at the caps of the next step.</summary>
public class uEquipment_Transcend_OptionInfo : QelScenelet, ILook
{
    private const float Apart = 4;

    [Ui] private List<uEquipment_Transcend_Option> statList_;

    Box ILook.Look()
    {
        var all = Several(out statList_, 5);
        return Column(Note("title"), all[0], Grid(2, all[1..]).Gap(Apart)).Gap(Apart);
    }

    public void Init(long heroId, long serial)
    {
        if (Qel.Helpers.ItemHelper.FindEquipItem(heroId, serial) is not { } piece) return;
        int next = Math.Min(piece.Transcend + 1, ItemConst.MaxTranscend);
        foreach (var (slot, option) in statList_.Index())
            option.Init(piece, next, slot, slot == uEquipment_Transcend_Option.GetUpLevelOptionIndex(next));
    }
}
