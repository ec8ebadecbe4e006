using Host;
using static Host.Alignment;
using static HudLooks;

/// <summary>One player over a duel, with one bar for the health of all his heroes.</summary>
public class VersusSide : Component
{
    private const int DamageText = 1300231;

    [Set] private Transform leader = null!;
    [Set] private QelText nickname = null!, standing = null!, damageScore = null!;
    [Set] private UIProgressbar health = null!;

    private readonly Dictionary<long, (float HP, float MaxHP)> heroes = [];
    private long damage;

    public long UserId { get; private set; }

    public static VersusSide Design(SceneObject top, bool onLeft)
    {
        var (corner, letters) = onLeft ? (UpperLeft, MiddleLeft) : (UpperRight, MiddleRight);
        var root = Node(top, onLeft ? "player" : "enemy").At(corner, 10, 8, 256, 90);
        var side = root.AddComponent<VersusSide>();
        side.leader = Node(root, nameof(leader)).At(corner, 0, 0, 64, 64).Transform;
        side.nickname = Words(root, nameof(nickname), 18, at: letters).At(corner, 72, 0, 158, 24);
        side.standing = Words(root, nameof(standing), 15, Theme.Gold, letters).At(corner, 72, 23, 158, 20);
        side.damageScore = Words(root, nameof(damageScore), 15, Theme.Muted, letters).At(corner, 72, 43, 158, 20);
        side.health = Gauge(root, nameof(health), onLeft ? Mana : Danger).At(corner, 2, 70, 254, 14);
        return side;
    }

    public void Clear()
    {
        heroes.Clear();
        (UserId, damage, health.Value) = (0, 0, 0);
        nickname.text = standing.text = damageScore.text = "";
    }

    /// <param name="rank">None where nothing is ranked or scored.</param>
    public void SetPlayer(long id, string name, int image, int level, int? rank)
    {
        (UserId, nickname.text) = (id, name.AsPlain());
        standing.text = DuelTexts.Level(level) + (rank is null ? "" : $"  {DuelTexts.RankText.zorSystemString()} {DuelTexts.Ordinal(rank.Value)}");
        DuelCards.ShowLeaderImage(leader, image);
        if (rank is not null) AddDamage(0);
    }

    public bool Has(long heroId) => heroes.ContainsKey(heroId);

    public void SetHealth(long heroId, float hp, float maxHp)
    {
        heroes[heroId] = (Math.Max(hp, 0), maxHp);
        health.Value = heroes.Values.Sum(static hero => hero.HP) / Math.Max(1, heroes.Values.Sum(static hero => hero.MaxHP));
    }

    public void AddDamage(int dealt) => damageScore.text = $"{DamageText.zorSystemString()} {Utill.GetNumericString(damage += dealt)}";
}
