using Art.Painting;

namespace Art.Tests;

public class PaintingTests
{
    [Theory]
    [InlineData("contents", "coin")]
    [InlineData("item", "99999")]
    [InlineData("skill", "no such icon")]
    [InlineData("skill", "sword_star-bad_many_ultimate")]
    [InlineData("cashshop", "basket_gem_blue_ticket_pink_coin")]
    public void Every_icon_shows_something(string folder, string name)
    {
        ImageData icon = Icons.Paint(folder, name, 32);
        Assert.Equal(32 * 32 * 4, icon.Pixels.Length);
        Assert.InRange(Covered(icon), .10f, .95f);
        Assert.Equal(icon.Pixels, Icons.Paint(folder, name, 32).Pixels);
    }

    [Fact]
    public void Panels_and_particles_can_be_painted()
    {
        Assert.All(Particles.Names, name => Assert.InRange(Covered(Particles.Paint(name)), .01f, 1));
        Assert.All(Panels.Names, name =>
        {
            NineSlice panel = Panels.Paint(name);
            Assert.InRange(Covered(panel.Image), .03f, 1);
            Assert.InRange(panel.Left + panel.Right, 1, panel.Image.Width);
            Assert.InRange(panel.Top + panel.Bottom, 1, panel.Image.Height);
        });
    }

    private static float Covered(ImageData image) => image.Pixels.Where((_, i) => i % 4 == 3).Count(alpha => alpha > 20) / (float)(image.Width * image.Height);
}
