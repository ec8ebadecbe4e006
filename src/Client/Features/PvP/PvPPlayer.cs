using Host;

namespace Qel.Objects;

[Pending("an opponent and his party")]
public class PvPPlayer
{
    public List<Hero?> heroes = [];

    public string NickName { get; set; } = "";
}
