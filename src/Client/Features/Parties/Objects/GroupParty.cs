using Host;

namespace Qel.Objects;

/// <summary>A team of up to three parties.</summary>
[Pending("the rules of teams")]
public class GroupParty
{
    public List<Party> Parties { get; } = new(3);

    [Pending("the rules of teams")]
    public List<Hero> ExcludeIndexPartyHeroes(int index)
    {
        Pending.Note();
        return [];
    }
}
