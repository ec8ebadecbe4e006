using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>The set and the options of a piece. It hides for keepsakes and for pieces without a set.</summary>
public abstract class uEquipment_Reforge_Properties<TOption> : QelScenelet, ILook where TOption : uEquipment_Reforge_Option
{
    private const int Options = 5;

    [Ui] private QelText optionTypeText_;
    [Ui] private Image optionTypeImage_;
    [Ui] private List<TOption> statList_;

    /// <summary>What lies around the table.</summary>
    protected virtual Box OnGround(Box table) => table.Flush();

    public Box Look() =>
        OnGround(
            Column([
                Row(Picture(out optionTypeImage_, size: 22), Label(out optionTypeText_).Tint(Theme.Gold)).Tight(),
                .. Several(out statList_, Options).SelectMany(static line => (Box[])[Divider(), line]),
            ])
        );

    protected void Fill(Piece? piece, Action<TOption, Piece, int> fill)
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

/// <summary>What another level would make of each.</summary>
public class uEquipment_Reforge_EquipProperties : uEquipment_Reforge_Properties<uEquipment_Reforge_OptionStatInfo>
{
    public void Show(Piece? piece) => Fill(piece, static (row, shown, option) => row.Init(shown, option));
}

/// <summary>The options as they are after the work.</summary>
public class uEquipment_Reforge_Outcomes : uEquipment_Reforge_Properties<uEquipment_Reforge_Outcome>
{
    protected override Box OnGround(Box table) => table.Gap(1).On("inset").Pad(14, 6);

    /// <param name="optionIndex">The one that was reforged, or -1.</param>
    public void ShowResult(Piece? piece, int optionIndex, int prevOptionLevel) =>
        Fill(piece, (row, shown, option) => row.InitResult(shown, option, option == optionIndex, prevOptionLevel));
}
