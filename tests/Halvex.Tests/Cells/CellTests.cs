/*
 * Checks how cells behave in memory: which properties count as set, when two cells are equal, and
 * when an event matches a pattern. A fingerprint records the set properties apart from their
 * values, and matching, updating and hashing depend on it, while Equals looks at values alone. The
 * tests also cover the text form of events and the factory that creates them by type id.
 */
using Qel.Shared;

namespace Halvex.Tests.Cells;

public class CellTests
{
    [Fact]
    public void SettingMarksAPropertyEvenWithItsUsualValue()
    {
        var dog = new Dog { Barks = false };
        Assert.True(dog.HasBarks);
        Assert.False(dog.HasName);
        // Properties that aren't set still read as their usual values, and the fingerprint counts
        // those of the base class too: two of Animal and two of Dog.
        Assert.Equal(("", 4, null), (dog.Name, dog.Legs, dog.Friend));
        Assert.Equal(4, dog.GetFingerprint().Length);
    }

    [Fact]
    public void EqualMeansSameClassAndValuesWhetherSetOrNot()
    {
        Assert.Equal(new Dog(), new Dog { Legs = 4 });
        // The hash takes in which properties are set, unlike Equals, so equal cells can have
        // different hashes.
        Assert.NotEqual(new Dog().GetHashCode(), new Dog { Legs = 4 }.GetHashCode());
        Assert.NotEqual(new Dog(), new Dog { Legs = 3 });
        Assert.NotEqual(new Animal(), new Dog());
        Assert.True(new Dog { Friend = new Animal { Name = "Tom" } } == new Dog { Friend = new Animal { Name = "Tom" } });
        Assert.True((Dog?)null == null && new Dog() != null);
        // Of an event's underscored properties, _WaitHandle counts for equality, while _Channel
        // and _Transform don't.
        Assert.NotEqual(new Response { _WaitHandle = 1 }, new Response());
        Assert.Equal(new Response { _Channel = "a", _Transform = false }, new Response());
    }

    /// <summary>
    /// The pattern comes first. A candidate matches if it is of the pattern's class or a derived
    /// one and has each property that the pattern sets, with an equal value. What it has beyond
    /// that doesn't matter.
    /// </summary>
    public static TheoryData<Event, Event, bool> Matches => new()
    {
        { new Event { _WaitHandle = 3 }, new Response { _WaitHandle = 3, UserId = 1 }, true },
        { new Event { _WaitHandle = 3 }, new Response { _WaitHandle = 4 }, false },
        { new Request(), new HeroListReq(), true },
        { new Request(), new Response(), false },
        { new Request { UserId = 0 }, new HeroListReq(), false }, // asks for a user id that isn't set
        { new Parcel { Content = new Animal { Legs = 2 } }, new ExpressParcel { Content = new Animal { Legs = 2 }, Weight = 1 }, true },
        { new ExpressParcel(), new Parcel(), false },
        { new LocalEvent { Key = "a" }, new TimeoutEvent { Key = "a", IntParam = 1 }, true },
        { new LocalEvent { Key = "a" }, new LocalEvent { Key = new string(['a']) }, false }, // only the same object counts
    };

    /// <summary>What a pattern matches, a hash table finds under the pattern.</summary>
    [Theory]
    [MemberData(nameof(Matches))]
    public void PatternsMatchWhatHasTheirProperties(Event pattern, Event candidate, bool expected)
    {
        Assert.Equal(expected, pattern.Equivalent(candidate));
        // The lookup takes its type id and fingerprint from the pattern but its values from the
        // candidate. Its hash therefore equals the pattern's only if the candidate's values agree,
        // and the set finds it without knowing the candidate's own class.
        var lookup = new EventEquivalent { InnerEvent = candidate, InnerTypeId = pattern.GetTypeId() };
        lookup.SetFingerprint(pattern.GetFingerprint());
        Assert.Equal(expected, new HashSet<Event> { pattern }.Contains(lookup));
    }

    [Fact]
    public void UpdatingTakesOverOnlyOwnPropertiesThatAreSet()
    {
        var parcel = new ExpressParcel { Weight = 1, _WaitHandle = 2 };
        // Due is the only property that ExpressParcel itself declares, so Weight and _WaitHandle
        // keep their old values although the source sets them.
        parcel.Update(new ExpressParcel { Weight = 9, _WaitHandle = 9, Due = DateTime.MaxValue });
        Assert.Equal(new ExpressParcel { Weight = 1, _WaitHandle = 2, Due = DateTime.MaxValue }, parcel);
        parcel.Update(new ExpressParcel());
        Assert.Equal(DateTime.MaxValue, parcel.Due);
    }

    [Fact]
    public void DescriptionsShowEverythingButSecrets()
    {
        Assert.Equal("0 Event { }", new Event().ToString());
        Assert.Equal("2 Response { UserId:0 Result:False ResultCode:0 }", new Response { _WaitHandle = 3 }.ToString());
        // Properties run from the base class to the derived one, set or not. A quote inside a text
        // is doubled, and nested records show no type id.
        Assert.Equal("7002 ExpressParcel { Weight:5 Content:Animal { Name:'o''k' Legs:4 } Others:[ Animal { Name:'' Legs:4 }, null ]"
            + " Letter:null Due:'2024-02-03 04:05:06' }",
            new ExpressParcel
            {
                Weight = 5, Password = "open", Content = new Animal { Name = "o'k" }, Others = [new Animal(), null!],
                Due = new DateTime(2024, 2, 3, 4, 5, 6),
            }.ToString());
    }

    [Fact]
    public void ATypeIdBelongsToOneClass()
    {
        var factory = new EventFactory();
        factory.Register<Parcel>();
        // Registering the same factory method again for an id is allowed. Only a different one for
        // a taken id throws, and an unknown id gives null.
        factory.Register(Parcel.TypeId, Parcel.New);
        Assert.IsType<Parcel>(factory.Create(7001));
        Assert.Null(factory.Create(7002));
        var error = Assert.Throws<InvalidOperationException>(() => factory.Register(7001, ExpressParcel.New));
        Assert.Equal("Event typeid 7001 conflicted", error.Message);
    }
}
