namespace Host.Tests.UI;

public class LightThemeTests : Stage
{
    [Theory]
    [InlineData("panel/card", true)]
    [InlineData("panel/popup", false)]
    [InlineData("panel/teal", false)]
    public void Light_letters_are_written_in_ink_only_on_paper(string ground, bool isInk)
    {
        var window = Put(Root, "window", 0, 0, 600, 400);
        window.SceneObject.AddComponent<LightTheme>();
        Theme.Paint(Put(window.SceneObject, "ground", 0, 0, 300, 100).SceneObject, ground);
        // The ground is found by its place, as letters needn't lie below it in the tree.
        var text = Put<Text>(window.SceneObject, "text", 10, 10, 200, 60);
        (text.Content, text.Color) = ("Who goes there?", Theme.Cream);
        Step();
        var shown = text.Shown[0].Upper;
        Assert.Equal(isInk, shown.R + shown.G + shown.B < 1.2f);
    }
}
