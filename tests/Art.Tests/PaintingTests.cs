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

    /// <summary>Else they would be darker or brighter than the colour that they are drawn with.</summary>
    [Fact]
    public void The_tones_of_a_picture_are_as_strong_as_it_covers() => Assert.All(Particles.Names.Where(Particles.IsToned), static name =>
    {
        byte[] pixels = Particles.Paint(name).Pixels;
        for (int i = 0; i < pixels.Length; i += 4) Assert.InRange(pixels[i] + pixels[i + 1] + pixels[i + 2] - pixels[i + 3], -3, 3);
    });

    private static float Covered(ImageData image) => image.Pixels.Where((_, i) => i % 4 == 3).Count(alpha => alpha > 20) / (float)(image.Width * image.Height);
}
