using Host;
using static Kit;

/// <summary>A piece of the player's takes up another, which is named where the player was asked for it.</summary>
public abstract class FedPieceScreen : OneMaterialScreen
{
    [Ui] private SceneObject hint_, spent_;
    [Ui] private QelText materialName_;

    /// <summary>Few pieces fit, and there is much to say about each option.</summary>
    protected override float ListWidth => 276;

    protected override float BoardHeight => 318;

    /// <summary>The chosen piece with the stacks beside it.</summary>
    protected Box AllMaterials(Words hint) => Row(Socket(out materialEquipSlot_, 96, "material"), Choice(hint), StackMaterials());

    /// <summary>What is to be chosen, or what has been and what becomes of it.</summary>
    protected Box Choice(Words hint) =>
        Layers(
                Note(hint).As(out hint_),
                Column(
                        Note("FedPieceScreen.material"),
                        Value(out materialName_).Sized(Letters.Body),
                        Note("FedPieceScreen.spent").Tint(QelColor.notEnoughTextColor)
                    )
                    .Flush()
                    .Left()
                    .As(out spent_)
            )
            .Left()
            .Grow();

    protected override void SetMaterial(long serial)
    {
        base.SetMaterial(serial);
        var material = serial >= 1 ? Bag.GetEquipItem(serial) : null;
        hint_.SetActive(material is null);
        spent_.SetActive(material is not null);
        materialName_.text = material?.NameText ?? "";
    }
}
