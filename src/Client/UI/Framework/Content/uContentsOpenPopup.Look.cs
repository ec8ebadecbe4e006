using Host;
using static Kit;

public partial class uContentsOpenPopup : ILook
{
    private const float SheetWidth = 620, PictureWidth = 540, PictureHeight = 290, MedalSize = 170;
    private const float FindSize = 66;
    private const int MostFinds = 4;

    public uContentsOpenPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        return Place(
                Radiance.At(0, 40, 1300),
                Column(
                        Row(Treasury()).Center().As(out scene_),
                        Row(Medal()).Center().As(out medal_),
                        Label(out desc_).Sized(Letters.Large).Tint(Theme.Muted).Center(),
                        Title(out title_).Sized(34f),
                        Value(out about_).Center(),
                        Row(Row(Several(out finds_, MostFinds, Find)).Gap(10).Hug()).Center().As(out rewards_),
                        Buttons(
                            Button(OnClose, out okText_, "okBtnObj_").Neutral().As(out okBtnObj_).Named(nameof(okBtnObj_)),
                            Button(OnShortCut, "shortCutBtnObj_").Main().As(out shortCutBtnObj_).Named(nameof(shortCutBtnObj_))
                        )
                    )
                    .On("popup")
                    .Pad(26, 42)
                    .Gap(8)
                    .Afloat(SheetWidth)
                    .Over(
                        Row(Title("new").Sized(38f).Edged().Hug()).On("glory").Pad(70, 0).Center().Height(70).Hug(),
                        Alignment.UpperCenter,
                        inset: -35
                    )
            )
            .As(out PopIn _)
            .Shaded();
    }

    /// <summary>Light breaks out of the new place; whoever dwells there stands before it, and the player's heroes already run in.</summary>
    private Box Treasury()
    {
        const float Dweller = 272, Runner = 236, Shape = 704f / 640;
        return Place(
                Radiance.At(PictureWidth * 0.12f, 20, PictureWidth),
                Picture(out dweller_).At(Alignment.LowerRight, 16, 0, Dweller * Shape, Dweller),
                Picture(out friend_).At(Alignment.LowerLeft, -54, 34, Runner * 0.84f * Shape, Runner * 0.84f),
                Picture(out leader_).At(Alignment.LowerLeft, 44, 2, Runner * Shape, Runner)
            )
            .On("well")
            .Width(PictureWidth)
            .Height(PictureHeight)
            .Clipped()
            .Before(out place_);
    }

    private static Box Find(out uItemCard find, int i) => Widget(out find).Size(FindSize);

    private void ShowScene(int content)
    {
        bool isKnown = TownScenes.Has(content);
        scene_.SetActive(isKnown);
        medal_.SetActive(!isKnown);
        if (!isKnown) return;
        Looks.ShowPlace(place_, TownScenes.PlaceOf(content), view: PictureKinds.LandmarkAtRight);
        string dweller = TownScenes.DwellerOf(content);
        dweller_.ShowPicture(PictureKinds.WholePresenter.Of("glad", dweller));
        // Nobody meets himself: the end of a model's name says who it is, whatever he wears.
        var others = CheeringHeroes.Skins()
            .Where(skin => !IconAtlases.ModelOf($"{skin}").EndsWith(dweller[^3..], StringComparison.Ordinal));
        int[] own = [.. others.Take(2)];
        foreach (var (i, runner) in new[] { leader_, friend_ }.Index())
        {
            runner.SceneObject.SetActive(i < own.Length);
            if (i < own.Length) runner.ShowPicture(PictureKinds.WholePresenter.Of("running", own[i]));
        }
    }

    /// <summary>What can be won there.</summary>
    private void ShowFinds(int content)
    {
        var finds = ItemWays.FoundAt(content).Take(MostFinds).ToList();
        rewards_.SetActive(finds.Count > 0);
        foreach (var (i, find) in finds_.Index())
        {
            find.SceneObject.SetActive(i < finds.Count);
            if (i >= finds.Count) continue;
            uItemCardFunc.InitItem(find, finds[i].Index, 0);
            find.SetBottomObject(false);
        }
    }

    private Box Medal()
    {
        var medal = Place(Picture(out contentImg_).Inside(24, 22, 24, 26)).On("round").As(out Image ground).Size(MedalSize);
        ground.Type = ImageType.Simple;
        return medal;
    }
}
