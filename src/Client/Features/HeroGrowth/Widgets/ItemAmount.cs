using Host;
using Qel.Shared;
using static Kit;

/// <summary>A small drawing of an item with a number beside it.</summary>
public class ItemAmount : QelUIScenelet, ILook
{
    [Ui] private Image icon;
    [Ui] private QelText amount;

    protected virtual float Size => 30;
    protected virtual Letters LetterSize => Letters.Body;

    Box ILook.Look() => Row(Picture(out icon, size: Size), Label(out amount).Sized(LetterSize)).Tight().Center().Hug();

    /// <summary>A gain; hidden where there is none.</summary>
    public void Show(int item, int gain) => Show(item, gain > 0 ? $"+{Utill.GetNumericString(gain)}" : null);

    public void Show(int item, string? text)
    {
        SceneObject.SetActive(text is not null);
        if (text is null || ItemTable.table_.FindData(item) is not { } row) return;
        QelIcon?.GetIcon(row.IconFolder, row.Icon, icon);
        amount.text = text;
    }
}

/// <summary>An amount that the player has come for.</summary>
public class LargeAmount : ItemAmount
{
    protected override float Size => 46;
    protected override Letters LetterSize => Letters.Heading;
}

/// <summary>An amount below the heroes who give it.</summary>
public class YieldAmount : ItemAmount
{
    protected override float Size => 28;
    protected override Letters LetterSize => Letters.Large;
}
