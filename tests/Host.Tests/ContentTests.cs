/*
 * Tests how object trees are read from text and how file names are kept within a folder. A text
 * becomes a template first, and the objects come from copying it. Indentation gives the nesting
 * and a plus sign adds a component to the object above it.
 */
using System.Numerics;
using Host;

namespace Host.Tests;

public class ContentTests
{
    public ContentTests() => World.Reset();

    [Fact]
    public void Object_trees_are_written_as_text()
    {
        var lamp = ObjectText.Template("""
            # a lamp
            lamp at=0,2,1 turn=0,90,0 size=2 tag=Light layer=5 off
              + ModelRenderer Model="prop/old lamp" SortingOrder=3 Tint=#FF0000
              flame
                + Effect Path=fire Loop=true Target=@lamp
            """, "lamp").Copy();
        // A single number for size counts for all three axes, and "off" makes the object inactive.
        // That is why the search below has to include inactive objects.
        Assert.Equal((new(0, 2, 1), new(2), "Light", 5, false), (lamp.Transform.LocalPosition, lamp.Transform.LocalScale, lamp.Tag, lamp.Layer, lamp.ActiveSelf));
        var model = lamp.GetComponent<ModelRenderer>()!;
        Assert.Equal(("prop/old lamp", 3, Color.Red), (model.Model, model.SortingOrder, model.Tint));
        Assert.True(lamp.GetComponentInChildren<Effect>(includeInactive: true)!.Loop);
    }

    /// <summary>
    /// Lines are counted from 1, and a mistake is reported when the text is parsed, before anything
    /// is copied.
    /// </summary>
    [Theory]
    [InlineData("lamp\n  + Nothing", "line 2")]
    [InlineData("lamp\n  + Effect Length=long", "line 2")]
    [InlineData("lamp\n  + Effect Colour=red", "has no 'Colour'")]
    [InlineData("+ Effect", "needs an object")]
    [InlineData("a\nb", "one outermost object")]
    public void Mistakes_in_texts_say_where_they_are(string text, string said) =>
        Assert.Contains(said, Assert.Throws<FormatException>(() => ObjectText.Template(text, "lamp")).Message);

    /// <summary>
    /// Either slash separates folders on any platform. Steps upwards are refused once they leave
    /// the folder: "a/../../x" comes down to "../x". Absolute paths and an empty name give null.
    /// </summary>
    [Theory]
    [InlineData("sub/x.csv", true)]
    [InlineData("sub\\x.csv", true)]
    [InlineData("../x", false)]
    [InlineData("a/../../x", false)]
    [InlineData("/x", false)]
    [InlineData("C:\\x", false)]
    [InlineData("", false)]
    public void Names_from_outside_stay_in_their_folder(string name, bool stays) => Assert.Equal(stays, SafePath.Below("/home", name) is not null);
}
