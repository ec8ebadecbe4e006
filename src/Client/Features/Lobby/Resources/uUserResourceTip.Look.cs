using Host;

public partial class uUserResourceTip : IDesigned
{
    private const float Rim = 16;

    void IDesigned.Design()
    {
        rectWindow_ = SceneObject.Rect;
        rectWindow_.SizeDelta = new(380, 200);
        Theme.Paint(SceneObject, "panel/tooltip").Color = Color.White;
        // Rows count from its upper edge.
        var rows = new SceneObject("rows", SceneObject, ui: true);
        rows.Band(SceneObject, Rim, 10, 20, 20);

        textTitle_ = TooltipLooks.Title(Text(rows, "title"));
        rectTitle_ = textTitle_.Band(rows, 0, 26);
        textDesc_ = TooltipLooks.Body(Text(rows, "description"), 16);
        rectDesc_ = textDesc_.Band(rows, 26 + Gap, 60);

        rectTimer_ = new SceneObject("timer", rows, ui: true).Band(rows, 0, 86);
        timer_ = rectTimer_.SceneObject.AddComponent<uUserResourceTimer>();
        timer_.Design();

        var button = new SceneObject("buy", rows, ui: true);
        rectBtnPurchase_ = button.Band(rows, 0, 52, 60, 60);
        var control = button.AddComponent<Button>();
        textBtnPurchase_ = Text(button, "words");
        Looks.Label(control, textBtnPurchase_, ButtonTone.Main);
        control.OnClick.Bind(this, nameof(OnPurchase));
    }

    private static QelText Text(SceneObject on, string name) => new SceneObject(name, on, ui: true).AddComponent<QelText>();
}
