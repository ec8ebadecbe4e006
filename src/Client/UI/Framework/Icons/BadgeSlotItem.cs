using System.Globalization;
using Host;

/// <summary>The plate of one level.</summary>
public class BadgeSlotItem : QelScenelet, IDesigned
{
    [Ui] public Image board;
    [Ui] public QelText desc;

    public void SetUp(int level, Sprite? boardImage, Color descColor)
    {
        (board.Sprite, desc.Color) = (boardImage, descColor);
        desc.text = level.ToString(CultureInfo.InvariantCulture);
    }

    void IDesigned.Design()
    {
        board.Fill(SceneObject);
        Looks.Panel(board.SceneObject, "neutral-off");
        Looks.Write(desc, TextRole.Value, 20).Fill(SceneObject, 4, 2, 4, 6);
    }
}
