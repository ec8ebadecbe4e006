using Host;

public partial class uContentTopFrame : IDesigned
{
    // The bar lies exactly where screens have their own title.
    void IDesigned.Design()
    {
        topFrameGradient_!.Band(window_, 0, 110);
        var shade = topFrameGradient_!.GetOrAddComponent<Image>();
        (shade.Color, shade.LowerColor, shade.RaycastTarget) = (Theme.Ink with { A = 0.75f }, Theme.Ink with { A = 0 }, false);
        topFrame_.Put(window_, Alignment.UpperLeft, 56, -18, 300, 60);
        Looks.Panel(topFrame_, "amber");
        var title = new SceneObject("title", window_, ui: true);
        title.Put(window_, Alignment.UpperLeft, 56, -18, 300, 56);
        contentImage_.Put(title, Alignment.MiddleLeft, 16, 0, 30, 30);
        Looks.Show(contentImage_, Theme.Icon("star"));
        contentName_.Fill(title, 52, 4, 16, 6);
        Looks.Write(contentName_, TextRole.Title, 26, Alignment.MiddleLeft);
        SetDefaultColor();
        Round(Looks.ButtonOf(window_, nameof(OnBack)).SceneObject, "back", 6);
        Round(helpButton_, "question", 364);
    }

    private void Round(SceneObject button, string icon, float x)
    {
        while (button.Transform.ChildCount > 0) DestroyNow(button.Transform.GetChild(0).SceneObject);
        button.Put(window_, Alignment.UpperLeft, x, -24, 46, 46);
        Theme.Dress(button.GetComponent<Button>()!, ButtonTone.Neutral);
        Looks.Icon(button, "icon", Theme.Icon(icon)).Fill(button, 10, 9, 10, 11);
        button.SetActive(true);
    }
}
