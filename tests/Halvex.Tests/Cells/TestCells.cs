/*
 * Declares the small records and events that the cell tests work with. The order of the properties
 * matters: it fixes their bits in the fingerprint and their order on the wire, with those of the
 * base class first.
 */
namespace Halvex.Tests.Cells;

[Record]
partial class Animal : Cell
{
    public partial string Name { get; set; }
    [Initial(4)] public partial int Legs { get; set; }
}

[Record]
sealed partial class Dog : Animal
{
    public partial bool Barks { get; set; }
    public partial Animal? Friend { get; set; }
}

[Message(7001, Local = true)]
partial class Parcel : Event
{
    public partial int Weight { get; set; }
    [Secret] public partial string Password { get; set; }
    public partial Animal? Content { get; set; }
    public partial List<Animal>? Others { get; set; }
    /// <summary>
    /// Travels with its type id and so keeps its derived class, unlike the Animals above.
    /// </summary>
    public partial Event? Letter { get; set; }
}

[Message(7002, Local = true)]
sealed partial class ExpressParcel : Parcel
{
    public partial DateTime Due { get; set; }
}

/// <summary>As an older program knows a dog.</summary>
[Record]
sealed partial class OldDog : Cell
{
    /// <summary>
    /// Has to stay first, since it is read from the place of Dog's Name.
    /// </summary>
    public partial string Name { get; set; }
}

[Record]
sealed partial class Box : Cell
{
    public partial int Width { get; set; }
    public partial int Height { get; set; }
    public partial int Depth { get; set; }
}
