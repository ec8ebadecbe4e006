using Host;
using Qel.Shared;
using static Host.Alignment;
using static HudLooks;

/// <summary>One player over a duel, with one bar for the health of all his heroes.</summary>
public class VersusSide : QelUIScenelet
{
    private const int DamageText = 1300231;

    [Set] private Transform leader = null!;
    [Set] private QelText nickname = null!, standing = null!, damageScore = null!;
    [Set] private UIProgressbar health = null!;
    [Set] private Image tierImage = null!;
    [Set] private List<Image> winCountMarks = [];

    private readonly Dictionary<long, (float HP, float MaxHP)> heroes = [];
    private long damage;

    public long UserId { get; private set; }

    public static VersusSide Design(SceneObject top, bool onLeft)
    {
        var (corner, letters) = onLeft ? (UpperLeft, MiddleLeft) : (UpperRight, MiddleRight);
        var root = Node(top, onLeft ? "player" : "enemy").At(corner, 10, 8, 262, 102);
        var side = root.AddComponent<VersusSide>();
        var portrait = Node(root, "portrait").At(corner, 0, 0, 64, 64);
        side.leader = Layer(portrait, nameof(leader)).Transform;
        if (!onLeft)
        {
            // The two look at each other.
            side.leader.LocalScale = new(-1, 1, 1);
            Plate(portrait, "frame", "selected", margin: -3).Color = Danger;
        }
        side.nickname = Words(root, nameof(nickname), 21, at: letters).At(corner, 72, -2, 160, 27);
        side.standing = Words(root, nameof(standing), 17, Theme.Gold, letters).At(corner, 72, 24, 160, 22);
        side.damageScore = Words(root, nameof(damageScore), 17, Theme.Cream, letters).At(corner, 72, 45, 160, 22);
        side.health = Gauge(root, nameof(health), onLeft ? Mana : Danger).At(corner, 2, 73, 258, 24);
        // Both run dry towards their players' faces.
        if (!onLeft) side.health.Transform.LocalScale = new(-1, 1, 1);
        side.tierImage = Cup(nameof(tierImage), 40, 34, 34);
        side.winCountMarks = [.. Enumerable.Range(0, ArenaRules.RoundsToWin).Select(i => Cup($"win{i}", 214 - 40 * i, 114, 38))];
        return side;

        Image Cup(string name, float x, float y, float size)
        {
            var cup = Node(root, name).At(corner, x, y, size, size).Hidden().AddComponent<Image>();
            cup.Sprite = Theme.Icon("cup");
            return cup;
        }
    }

    public void Clear()
    {
        heroes.Clear();
        (UserId, damage, health.Value) = (0, 0, 0);
        nickname.text = standing.text = damageScore.text = "";
        tierImage.ShowIf(false);
        SetWins(0);
    }

    /// <param name="title">The player's rank or score in words; none where nothing is ranked or scored.</param>
    public void SetPlayer(long id, string name, int image, int level, string? title, PvPPrizeTable? grade)
    {
        (UserId, nickname.text, standing.text) = (id, name.AsPlain(), $"{DuelTexts.Level(level)}  {title}");
        DuelCards.ShowLeaderImage(leader, image);
        tierImage.ShowEmblem(QelIcon, grade);
        if (title is not null) AddDamage(0);
    }

    /// <summary>Colours the player's health as his side is on the field.</summary>
    public void ShowAllegiance(bool isOurs) => health.SetProgressColor(isOurs ? Mana : Danger);

    public void SetWins(int rounds) => winCountMarks.ShowCount(rounds);

    public bool Has(long heroId) => heroes.ContainsKey(heroId);

    public void SetHealth(long heroId, float hp, float maxHp)
    {
        heroes[heroId] = (Math.Max(hp, 0), maxHp);
        health.Value = heroes.Values.Sum(static hero => hero.HP) / Math.Max(1, heroes.Values.Sum(static hero => hero.MaxHP));
    }

    public void AddDamage(int dealt) => damageScore.text = $"{DamageText.zorSystemString()} {Utill.GetNumericString(damage += dealt)}";
}
