/*
 * Checks the helpers around scene objects, transforms, vectors and UI rectangles: adding
 * components, finding by name, attaching children, switching layers and simple geometry. The
 * constructor builds the tree Root, Hidden, arm and switches Hidden off, so a search for arm has
 * to pass through an inactive object.
 */
using System.Numerics;
using Host;

namespace Client.Tests.Core;

public class SceneToolTests : ClientWorld
{
    private readonly SceneObject root;

    public SceneToolTests()
    {
        root = new SceneObject("Root");
        new SceneObject("arm", new SceneObject("Hidden", root));
        root.Transform.GetChild(0).SceneObject.SetActive(false);
    }

    [Fact]
    public void Missing_components_are_added_after_the_existing_ones()
    {
        var first = root.AddComponent<QelScenelet>();
        Assert.Same(first, first.GetOrAddComponent<QelScenelet>());
        // One is there already, so two are added behind it.
        var three = root.GetOrAddComponents<QelScenelet>(3);
        Assert.Equal((3, 3), (three.Length, root.GetComponents<QelScenelet>().Length));
        Assert.Same(first, three[0]);
        // The count is a minimum: asking for one still returns all three.
        Assert.Equal(3, root.GetOrAddComponents<QelScenelet>(1).Length);
    }

    [Fact]
    public void Objects_are_found_by_name_even_when_they_are_switched_off()
    {
        Assert.Equal("arm", root.GetChild("ARM")!.Name);
        // Unlike GetChild, this search minds the case of letters. It also looks at the object it
        // starts from, and takes null as a start.
        Assert.True(root.FindNameInChildren("ARM") == null);
        Assert.Same(root.Transform, root.FindNameInChildren("Root"));
        Assert.True(((SceneObject?)null).FindNameInChildren("arm") == null);
    }

    [Fact]
    public void A_child_takes_its_place_at_its_parent()
    {
        root.Transform.Position = new(5, 0, 0);
        var child = new SceneObject("child");
        child.Transform.Position = new(1, 2, 3);
        child.Transform.LocalScale = new(2);
        root.AddChildObject(child);
        // A null child is ignored rather than thrown on.
        root.AddChildObject((SceneObject?)null);
        // The child's own position (1, 2, 3) and scale 2 are given up for the parent's place and a
        // scale of one.
        Assert.Equal((new Vector3(5, 0, 0), Vector3.One), (child.Transform.Position, child.Transform.LocalScale));
        root.Transform.SetLayerRecursively((int)eLayer.Map);
        // Set after the recursive call, which would overwrite it; so switching off the Map layer
        // hits the root but not the child's own flag.
        child.SetLayer(eLayer.Hero);
        root.Transform.SetActiveLayer(eLayer.Map, false);
        Assert.Equal((false, true), (root.ActiveSelf, child.ActiveSelf));
    }

    [Fact]
    public void Rectangles_and_ways()
    {
        Area box = new(0, 0, 10, 10);
        // A partial overlap is enough: an area from -5 to 5 counts as contained. One from -5 to 15
        // that surrounds the box doesn't, nor does one that only touches its edge at x = 10.
        Assert.True(box.Contains(new Area(-5, -5, 10, 10)));
        Assert.False(box.Contains(new Area(-5, -5, 20, 20)));
        Assert.False(box.Contains(new Area(10, 0, 5, 5)));
        Assert.Equal(0.1f, Vector3.Zero.LerpByDistance(Vector3.UnitX, 0.05f).X, 5);
        // A distance beyond the target ends on it, and equal points give that point back.
        Assert.Equal((Vector3.UnitX, Vector3.One), (Vector3.Zero.LerpByDistance(Vector3.UnitX, 9), Vector3.One.LerpByDistance(Vector3.One, 1)));

        var element = new SceneObject("element", ui: true).Rect;
        element.SetAnchor(eTransformAnchor.HorStretchMiddle, 3, 4);
        element.SetAnchor(eTransformAnchor.BottomStretch, 5, 6);
        Assert.Equal((new Vector2(0, 0.5f), new Vector2(1, 0.5f), new Vector2(5, 6)), (element.AnchorMin, element.AnchorMax, element.AnchoredPosition));
    }
}
