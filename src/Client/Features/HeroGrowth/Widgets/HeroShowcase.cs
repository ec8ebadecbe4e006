using Host;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>A hero's figure from the small stage in a light of its own, with his name below.</summary>
public class HeroShowcase : QelUIScenelet, ILook
{
    [Ui] private RawImage rawImage_;
    [Ui] private QelText heroName_, heroTitle_;

    Box ILook.Look() =>
        Column(
                Layers(Halo(), Fills(new Box("figure").As(out rawImage_))).Grow(),
                Label(out heroTitle_).Center().Edged(),
                Title(out heroName_).Edged()
            )
            .Flush();

    /// <summary>How much of his colour is gone.</summary>
    public float Grey { set => rawImage_.Grey = value; }

    private static Box Halo()
    {
        var halo = Fills(new Box("halo").As(out Image light));
        (light.Sprite, light.Color, light.RaycastTarget) = ("particle/glow", Theme.Gold with { A = 0.75f }, false);
        return halo;
    }

    private static Box Fills(Box box)
    {
        (box.FillsWidth, box.FillsHeight) = (true, true);
        return box;
    }

    /// <summary>Shows a hero as he is, with nothing to be glad about yet; the window names him beside his figure.</summary>
    public void ShowNow(Hero hero)
    {
        heroTitle_.SceneObject.SetActive(false);
        heroName_.SceneObject.SetActive(false);
        if (Begin(hero) is var stage && stage != null) stage.Show(hero.UnitTable, hero.Skin, false, HeroShowCallback);
    }

    public void Release()
    {
        rawImage_.Enabled = false;
        if (HeroGrowthManager.instance != null) HeroGrowthManager.instance.Hide();
    }

    private HeroGrowthManager? Begin(Hero hero)
    {
        heroName_.text = hero.GetName();
        heroTitle_.text = hero.GetTitle();
        rawImage_.Enabled = false;
        rawImage_.RaycastTarget = false;
        return HeroGrowthManager.instance;
    }

    /// <summary>The stage's picture is wide; its middle is shown.</summary>
    private void HeroShowCallback()
    {
        if (this == null || rawImage_.Transform is not UIRect { Height: > 0 } place) return;
        var camera = HeroGrowthManager.instance!.Camera;
        float width = Math.Min(1, place.Width / place.Height * camera.TargetSize.Y / camera.TargetSize.X);
        (rawImage_.View, rawImage_.Part, rawImage_.Enabled) = (camera, new((1 - width) / 2, 0, width, 1), true);
    }
}
