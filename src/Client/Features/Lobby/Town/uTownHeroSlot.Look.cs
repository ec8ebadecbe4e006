using Host;

[Template("uis/kor/lobby/town_heroslot", Frame.Card, Width = 50, Height = 50)]
public partial class uTownHeroSlot : IDesigned
{
    void IDesigned.Design()
    {
        Theme.Paint(SceneObject, "panel/card").RaycastTarget = true;
        emptyIcon_ = Looks.Icon(SceneObject, "empty", Theme.Icon("plus"));
        emptyIcon_.Fill(SceneObject, 14, 14, 14, 14);
        emptyIcon_.Alpha = 0.4f;
        heroIcon_ = new SceneObject("portrait", SceneObject, ui: true).AddComponent<RawImage>();
        heroIcon_.Fill(SceneObject, 4, 4, 4, 4);
        heroIcon_.RaycastTarget = false;
        toggleBG_ = SceneObject.AddComponent<ToggleBG>();
        var chosen = Looks.Plate(SceneObject, "chosen", "selected");
        chosen.Fill(SceneObject, -2, -2, -2, -2);
        chosen.SetActive(false);
        toggleBG_.toggleObjArray_ = [chosen];
    }
}
