using Host;

public partial class uRewardPopup : IDesigned
{
    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_popup;
        Looks.Shade(window_, 0.7f);
        var band = Looks.Plate(window_, "band", "glass");
        (band.Rect.AnchorMin, band.Rect.AnchorMax, band.Rect.SizeDelta) = (new(0, 0.5f), new(1, 0.5f), new(60, 330));
        foreach (float side in (ReadOnlySpan<float>)[0, 1])
        {
            var line = Looks.Plate(band, "line", "gauge-fill");
            (line.Rect.AnchorMin, line.Rect.AnchorMax, line.Rect.SizeDelta) = (new(0, side), new(1, side), new(0, 3));
            line.GetComponent<Image>()!.Color = Theme.Gold;
        }
        var sheet = new SceneObject("sheet", window_, ui: true);
        sheet.Fill(window_);
        sheet.AddComponent<PopIn>();

        var ribbon = Looks.Plate(sheet, "ribbon", "ribbon").Put(sheet, Alignment.MiddleCenter, 0, 170, 420, 62).SceneObject;
        title_.Fill(ribbon, 50, 4, 50, 8);
        Looks.Write(Looks.Plain(title_), TextRole.Title, 27, color: Theme.Brown);
        desc_.Put(sheet, Alignment.MiddleCenter, 0, 228, 900, 48);
        Looks.Edge(Looks.Write(desc_, TextRole.Label, 20));

        gridRectTransform_ = new SceneObject(nameof(gridRectTransform_), sheet, ui: true).Put(sheet, Alignment.MiddleCenter, 0, -10, 1100, 240);
        rewardPopupList_.Fill(gridRectTransform_.SceneObject);
        rewardPopupList_.SetTitle(title_);
        CardRow.Design(rewardPopupList_.scrollRectEx_);
        maxDescCenter_.Put(sheet, Alignment.MiddleCenter, 0, 0, 900, 60);
        Looks.Edge(Looks.Write(maxDescCenter_, TextRole.Label, 20));
        maxDescBottom_.Put(sheet, Alignment.MiddleCenter, 0, -146, 900, 26);
        Looks.Write(maxDescBottom_, TextRole.Note, 17);

        totalCountObj_.Clear().Put(sheet, Alignment.MiddleCenter, 460, 172, 170, 42);
        Looks.Panel(totalCountObj_, "pill");
        totalCountIcon_.Put(totalCountObj_, Alignment.MiddleLeft, 8, 0, 34, 34);
        Looks.Show(totalCountIcon_, null);
        totalCountText_.Fill(totalCountObj_, 46, 2, 14, 2);
        Looks.Write(totalCountText_, TextRole.Value, 20);

        bottomBtn_.SceneObject.Clear().Put(sheet, Alignment.MiddleCenter, 0, -222, 460, 62);
        closeBtn_.Put(bottomBtn_.SceneObject, Alignment.MiddleCenter, 0, 0, 230, 60);
        Theme.Write(closeBtn_.SceneObject.Clear(), "text", TextRole.Button, margin: 8).Caption = $"{nameof(uRewardPopup)}.{nameof(closeBtn_)}";
        Theme.Dress(closeBtn_, ButtonTone.Main);
        continueButton_.Put(bottomBtn_.SceneObject, Alignment.MiddleCenter, 0, 0, 260, 60);
        Looks.Label(continueButton_, continueText_, ButtonTone.Main);
        (bottomBtn_.toggleObjArray_, bottomBtn_.toggleOffObjArray_) = ([closeBtn_.SceneObject], [continueButton_.SceneObject]);
    }
}
