using System.Numerics;
using Host;
using Qel.Events.Hero;

namespace Client.Tests.Lobby;

/// <summary>The stage beside the details of heroes: who stands there, how near, and how he follows the finger.</summary>
public class HeroStageTests : StageWorld
{
    private readonly SHeroInfoView stage;

    public HeroStageTests() => stage = Enter<SHeroInfoView>(eMainViewType.HeroInfoView);

    private KnightObject[] Shown => [.. stage.HeroModelPos.GetComponentsInChildren<KnightObject>()];
    private Vector3 Place => Assert.Single(Shown).transform.Position;

    private void Show(long hero, eZoomType zoom = eZoomType.eZoomInComplete)
    {
        stage.SetHeroModel(hero, zoom);
        WaitForModels();
    }

    [Fact]
    public void Only_who_was_asked_for_last_is_shown_and_he_is_still_there_later()
    {
        stage.SetHeroModel(1, eZoomType.eZoomInComplete);
        Step();
        stage.SetHeroModel(2, eZoomType.eZoomInComplete);
        WaitForModels();
        Assert.Equal(2, Assert.Single(Shown).heroId);

        stage.Hide();
        Assert.Empty(Shown);
        stage.Show();
        WaitForModels();
        Assert.Equal(2, Assert.Single(Shown).heroId);

        stage.SetSpiritModel(7, eZoomType.eZoomInComplete);
        WaitForModels();
        Assert.Equal((7, eAniPrefix.idle2), (Shown[0].spiritId, Shown[0].PlayingAni));
        stage.Hide();
        stage.Show();
        WaitForModels();
        Assert.Empty(Shown); // spirits don't come back by themselves

        stage.SetHeroModel(3, eZoomType.eZoomInComplete);
        Step();
        stage.Hide(); // before he has come
        Step();
        Assert.Equal(0, UIBlocking.BlockCount);
        stage.Show();
        Show(3);
        Assert.Equal(3, Assert.Single(Shown).heroId);
    }

    [Theory]
    [InlineData(102, 102)]
    [InlineData(102, 103, 102, 201)] // more than the cache has places
    public void Of_many_wishes_at_once_one_model_is_left(params int[] skins)
    {
        Show(1);
        foreach (int skin in skins) stage.SetHeroModelBySkinID(skin, eZoomType.eZoomInComplete, false);
        WaitForModels();
        Assert.Equal(skins[^1], Assert.Single(Shown).SkinTable!.Index);
    }

    [Fact]
    public void News_of_a_hero_move_the_model_and_an_awakening_loads_it_anew()
    {
        Show(1);
        var before = Shown[0];
        Tell(HeroEventType.SkillUpHero);
        Assert.Equal(eAniPrefix.win, before.PlayingAni);
        Show(1);
        Assert.Same(before, Assert.Single(Shown));
        Tell(HeroEventType.ChangeAwakeHeroModel);
        Assert.NotSame(before, Assert.Single(Shown));

        static void Tell(HeroEventType what)
        {
            (HeroEvent.TempInstance.heroEventType, HeroEvent.TempInstance.heroId) = (what, 1);
            HeroEvent.TempInstance.BroadCast();
            WaitForModels();
        }
    }

    [Fact]
    public void A_skill_that_is_shown_ends_the_effects_of_the_one_before()
    {
        Show(1);
        var flare = new SceneObject("flare", Shown[0].modelData![eModelBone.Dummy_Root].SceneObject);
        flare.AddComponent<Glint>();
        flare.AddComponent<Pool.PoolItem>().type_ = Pool.PoolItem.Type.Effect;
        Shown[0].PlayHeroDetailSkillAni(eAniPrefix.win);
        Assert.False(flare.ActiveSelf);
    }

    [Fact]
    public void Model_and_eye_step_aside_and_come_back()
    {
        Show(1);
        var usual = (Place, Eye: stage.Camera!.Transform.Position);
        stage.OnPreviewSkill(true);
        stage.PlayHalf();
        Pass(0.6f);
        Assert.True(Place.X < usual.Place.X && stage.Camera.Transform.Position.X < usual.Eye.X);
        stage.OnPreviewSkill(false);
        stage.PlayEnd();
        Pass(0.6f);
        Assert.Equal(usual, (Place, stage.Camera.Transform.Position));
    }

    [Fact]
    public void A_zoom_that_is_reversed_turns_back_from_where_it_is()
    {
        Show(2); // the details have brought hero 1 near already
        Show(1, eZoomType.eZoomOutComplete);
        var whole = Place;
        stage.ZoomIn();
        Pass(0.7f);
        var near = Place;
        Assert.Equal(eZoomType.eZoomInComplete, stage.CurrentZoomType);
        Assert.InRange(Vector3.Distance(whole, near), 0.3f, 3);

        stage.ZoomOut();
        Pass(0.24f); // 0.4 of the way
        Assert.Equal(0.4f, Vector3.Distance(near, Place) / Vector3.Distance(near, whole), 0.03f);
        stage.ZoomIn();
        Pass(0.12f);
        Assert.Equal(0.2f, Vector3.Distance(near, Place) / Vector3.Distance(near, whole), 0.03f);
        Pass(0.2f);
        Assert.Equal(near, Place);
    }

    [Fact]
    public void The_model_turns_with_the_finger_and_a_tilt_springs_back()
    {
        Show(1);
        stage.HeroPoseRotation.HandlerOn(true);
        var model = Shown[0].transform;
        float before = model.LocalAngles.Y;
        Drag(new(600, 300), new(0, 0), new(100, 0)); // however far it moves at once, it is 10 degrees
        Pass(3);
        Assert.Equal(before - 10, model.LocalAngles.Y, 0.2f);

        // 12 steps of 4 degrees are more than can be tilted.
        Drag(new(600, 300), [.. Enumerable.Range(0, 13).Select(static i => new Vector2(0, -2 * i - 10))]);
        Pass(3);
        Assert.Equal(3 + 22, stage.HeroPoseRotation.TransformForAngleX.LocalAngles.X, 0.2f);
        stage.HeroPoseRotation.HandlerOn(false);
    }

    private static void Drag(Vector2 from, params Vector2[] way)
    {
        Controls.InjectPointer(1, from, PointerPhase.Began);
        Step();
        foreach (var step in way)
        {
            Controls.InjectPointer(1, from + step, PointerPhase.Moved);
            Step();
        }
        Controls.InjectPointer(1, from + way[^1], PointerPhase.Ended);
        Step();
    }
}
