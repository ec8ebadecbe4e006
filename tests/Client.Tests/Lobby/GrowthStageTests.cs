namespace Client.Tests.Lobby;

/// <summary>The picture of a single hero that windows show.</summary>
public class GrowthStageTests : StageWorld
{
    private static HeroGrowthManager Stage => HeroGrowthManager.instance!;

    private static (float, float) Framing => (Stage.Camera.Transform.LocalPosition.Y, Stage.Camera.FieldOfView);

    [Fact]
    public void Costumes_are_seen_from_near_or_whole()
    {
        string told = "";
        Stage.Show(UnitTable.GetData(101), -1, true, HeroGrowthManager.EnterType.Costume, () => told += "costume");
        WaitForModels();
        Assert.Equal(("costume", "view/shared"), (told, Stage.GetCameraTexture()!.Name));
        var near = Framing;
        Stage.OnScale(0.9f);
        Pass(0.5f);
        var between = Framing;
        Stage.OnScale(1.1f); // while it moves, fingers change nothing
        Pass(0.6f);
        var whole = Framing;
        Assert.True(near.Item1 > between.Item1 && between.Item1 > whole.Item1 && whole.Item2 > near.Item2);
        Stage.OnScale(1.1f);
        Pass(1.1f);
        Assert.Equal(near, Framing);

        Stage.Show(UnitTable.GetData(101), -1, true, null);
        WaitForModels();
        var usual = Framing;
        Stage.OnScale(0.9f);
        Pass(0.5f);
        Assert.Equal(usual, Framing);
    }

    [Theory]
    [InlineData(false, 103, 101)]
    [InlineData(true, 103, 103)]
    [InlineData(true, 999, 101)]
    public void At_the_top_of_his_growth_a_hero_wears_what_he_has_earned(bool isMaxEvolve, int earned, int skin)
    {
        UnitTable.table_.AddData(300, new() { Index = 300, Skin = 101, EvolveSkin = 50 });
        ItemTable.table_.AddData(50, new() { Index = 50, TypeValue = earned });
        Qel.Logics.Hero.instance.AddHero(new() { HeroId = 9, Unit = 300 }, useAutoLockOption: false);
        Stage.Show(9, isMaxEvolve, true, null);
        WaitForModels();
        Assert.Equal(skin, Assert.Single(Stage.GetComponentsInChildren<KnightObject>()).SkinTable!.Index);
    }

    [Fact]
    public void Hiding_while_a_model_comes_leaves_nobody_behind()
    {
        Stage.Show(1, false, true, null);
        Step(2);
        Stage.Hide();
        Stage.Show(1, false, true, null);
        WaitForModels();
        Stage.Show(2, false, true, null);
        WaitForModels();
        Assert.Equal(2, Assert.Single(Stage.GetComponentsInChildren<KnightObject>()).heroId);
    }

    [Fact]
    public void Only_the_last_wish_is_shown_and_who_cant_be_shown_calls_nobody()
    {
        string told = "";
        Stage.Show(1, false, true, () => told += "first");
        Step();
        Stage.Show(2, false, false, () => told += "second");
        WaitForModels();
        Assert.Equal(("second", 2), (told, Assert.Single(Stage.GetComponentsInChildren<KnightObject>()).heroId));

        Stage.Show(99, false, true, () => told += "nobody");
        WaitForModels();
        Assert.Equal("second", told);
        Assert.Empty(Stage.GetComponentsInChildren<KnightObject>());
        Stage.Hide();
        Assert.True(Stage.GetCameraTexture() == null);
    }
}
