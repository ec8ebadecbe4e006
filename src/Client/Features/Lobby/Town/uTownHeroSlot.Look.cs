using Host;
using static Kit;

[Template("uis/kor/lobby/town_heroslot")]
public partial class uTownHeroSlot : ILook
{
    Box ILook.Look()
    {
        Theme.Paint(SceneObject, "panel/card").RaycastTarget = true;
        emptyIcon_ = Looks.Icon(SceneObject, "empty", Theme.Icon("star"));
        emptyIcon_.Fill(SceneObject, 12, 12, 12, 12);
        (emptyIcon_.Grey, emptyIcon_.Alpha) = (1, 0.25f);
        heroIcon_ = new SceneObject("portrait", SceneObject, ui: true).AddComponent<RawImage>();
        heroIcon_.Fill(SceneObject, 4, 4, 4, 4);
        heroIcon_.RaycastTarget = false;
        toggleBG_ = SceneObject.AddComponent<ToggleBG>();
        var chosen = Looks.Plate(SceneObject, "chosen", "selected");
        chosen.Fill(SceneObject, -2, -2, -2, -2);
        chosen.SetActive(false);
        toggleBG_.toggleObjArray_ = [chosen];
        return PlaceOf(SceneObject).Size(50);
    }
}
