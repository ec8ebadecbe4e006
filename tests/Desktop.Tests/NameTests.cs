using Art.Units;
using Host;
using Host.Desktop;
using Host.Desktop.Bodies;

namespace Desktop.Tests;

public class NameTests
{
    [Fact]
    public void Names_of_models_say_what_units_look_like()
    {
        var mage = UnitNames.Read("unit/hero?seed=7&class=mage&element=3&size=1.4");
        Assert.Equal((7, UnitClass.Mage, Element.Light, 1.4f, null), (mage.Seed, mage.Class, mage.Element, mage.Size, mage.Species));
        Assert.Equal("golem", UnitNames.Read("unit/golem?seed=2").Species);
        // Unknown names and broken values still give somebody, always the same.
        Assert.Equal(UnitNames.Read("unit/serena"), UnitNames.Read("unit/serena?class=dancer&size=huge&seed"));
        Assert.NotEqual(UnitNames.Read("unit/serena"), UnitNames.Read("unit/rian"));
    }

    [Fact]
    public void Movements_and_sounds_have_their_length_without_a_window()
    {
        World.Reset();
        ArtSource.Register();
        var blow = Clips.Find("sword/attack1");
        Assert.True(blow.Length is > .2f and < 3 && !blow.Loop);
        Assert.Contains(blow.Events, e => e.Name == "hit" && e.Time > 0 && e.Time < blow.Length);
        Assert.True(Clips.Find("bow/idle").Loop);
        Assert.InRange(Sounds.Play("ui/click")!.Clip.Length, .05f, 1);
        World.Reset();
    }
}
