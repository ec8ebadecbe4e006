using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>The set and the options of a piece. It hides for keepsakes and for pieces without a set.</summary>
public class uEquipment_Reforge_EquipProperties : QelScenelet, ILook
{
    /// <summary>Of the piece, which lies between what its options are and what they become.</summary>
    internal const float PieceWidth = 180;

    [Ui] private QelText optionTypeText_;
    [Ui] private Image optionTypeImage_;
    [Ui] private List<uEquipment_Reforge_OptionStatInfo> statList_;
    [Ui] private SceneObject nextPlate_, nextTitle_, pieceGap_, titleGap_;

    Box ILook.Look() =>
        Layers(
            Row(
                    new Box("now") { FillsHeight = true }.On("tooltip").Grow(),
                    new Box("gap").Width(PieceWidth).As(out pieceGap_),
                    new Box("next") { FillsHeight = true }
                        .On("tooltip")
                        .Over(new Box("edge") { FillsWidth = true, FillsHeight = true }.On("selected"))
                        .Grow()
                        .As(out nextPlate_)
                )
                .Gap(0),
            Column(
                    [
                        Row(
                                Row(Picture(out optionTypeImage_, size: 26), Label(out optionTypeText_).Tint(Theme.Gold)).Grow(),
                                new Box("gap").Width(PieceWidth).As(out titleGap_),
                                Row(Picture("up", 22), Label("next").Tint(Theme.Gold)).Grow().As(out nextTitle_)
                            )
                            .Gap(uEquipment_Reforge_OptionStatInfo.Rim * 2),
                        .. Several(out statList_, 5).SelectMany(static line => (Box[])[Space(), line]),
                        Space(),
                    ]
                )
                .Gap(1)
                .Pad(uEquipment_Reforge_OptionStatInfo.Rim, 6)
        );

    public void Show(Piece? piece) => Fill(piece, static (row, shown, option) => row.Init(shown, option));

    /// <param name="optionIndex">The one that was reforged, or -1.</param>
    public void ShowResult(Piece? piece, int optionIndex, int prevOptionLevel)
    {
        foreach (var part in (SceneObject[])[nextPlate_, nextTitle_, pieceGap_, titleGap_]) part.SetActive(false);
        Fill(piece, (row, shown, option) => row.InitResult(shown, option, option == optionIndex, prevOptionLevel));
    }

    private void Fill(Piece? piece, Action<uEquipment_Reforge_OptionStatInfo, Piece, int> fill)
    {
        var type = piece is { EquipSlotType: not ItemSubType.Private } ? piece.EquipItemTable!.eOptionType : OptionType.None;
        SceneObject.SetActive(type != OptionType.None);
        if (type == OptionType.None) return;
        optionTypeText_.text = ItemHelper.GetEquipOptionTypeName(type);
        Looks.Show(optionTypeImage_, CommonSprites.GetEquipOptionType(type));
        foreach (var (option, row) in statList_.Index())
        {
            row.SceneObject.SetActive(option < piece!.GetExtraStatusCount());
            if (row.SceneObject.ActiveSelf) fill(row, piece, option);
        }
    }
}
