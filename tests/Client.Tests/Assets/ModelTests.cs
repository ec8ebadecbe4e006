/*
 * Checks that a model's object is built from table rows: the skin's row gives model, icon and
 * scale, and leads to the unit's row for the name. The object is requested by the skin's key,
 * arrives through a callback some frames later and becomes active when it is spawned.
 */
using System.Numerics;
using Host;

namespace Client.Tests.Assets;

public class ModelTests : AssetWorld
{
    /// <summary>
    /// The manager is generic over its own type, so it takes a class of its own to use it.
    /// </summary>
    private sealed class Models : ZORObjectManager<Models>;

    [Fact]
    public void Models_are_made_from_the_row_of_their_skin()
    {
        GameStart.Define();
        UnitSkinTable.table_.AddData(7, new UnitSkinTable { Index = 7, Unit = 3, Icon = 12, Model = "p_knight_01", Scale = 1.5f });
        UnitTable.table_.AddData(3, new UnitTable { Index = 3, Name = 99 });
        var models = new SceneObject("models").AddComponent<Models>();
        ZORObject? made = null;
        models.DequeueObject<ZORObject>(7, o => made = o);
        StepUntil(() => made != null);
        // The object is named after key 7, the icon is the row's 12 as text, and 99 is found
        // through Unit 3 in the other table.
        Assert.Equal(("7", "12", 99, 1.5f), (made!.Name, made.GetIconName(), made.GetName(), made.GetTableScale()));
        var model = Assert.Single(made.transform.Children);
        // Nothing has spawned the object yet, so the search has to take in inactive parts.
        Assert.Equal("unit/p_knight_01", model.GetComponentInChildren<ModelRenderer>(includeInactive: true)!.Model);
        Assert.Equal("knight_animator", model.GetComponentInChildren<Animator>(includeInactive: true)!.Controller!.Name);

        models.Spawn(made, new(1, 2, 3), Quaternion.Identity);
        Assert.Equal((true, new(1, 2, 3)), (made.gameObject.ActiveInHierarchy, made.transform.Position));
        Assert.Empty(Errors);
        // An object without a row answers with an empty name and logs one error; the list was
        // empty just before.
        Assert.Equal("", new SceneObject("bare").AddComponent<ZORObject>().GetIconName());
        Assert.Single(Errors);
    }
}
