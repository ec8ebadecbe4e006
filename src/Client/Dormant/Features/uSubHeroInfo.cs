/*
 * Shows waiting heroes as a queue of slots in a row, the head at full size on the left. Init and
 * EnqueueHero add at the tail, DequeueHero takes from the head, and ReSize works out the places
 * anew from the queue's order. EnqueueHero also enters the hero in Maze.instance, while
 * DequeueHero changes only the slots.
 */
using Host;
using Qel.Logics;
using static Kit;

/// <summary>The heroes who wait to take a place in a battle of the maze; the next one is the largest. No screen holds it yet.</summary>
[Template("uis/kor/battle/subherolist")]
public partial class uSubHeroInfo : QelScenelet, ILook
{
    private const float WaitingScale = 0.8f, Gap = 5;

    [Ui] private Transform root_;

    private readonly Queue<uSubHeroSlot> heroes_ = [];

    Box ILook.Look() => Layers(Place(out root_)).Width(400).Height(uSubHeroSlot.Side);

    public void Init(List<long> heroIds)
    {
        heroIds.ForEach(EnqueueHero);
        ReSize();
    }

    public void EnqueueHero(long heroId)
    {
        // An unknown id is skipped before anything changes, so neither the maze nor the row gets
        // an entry for it.
        if (Hero.instance.GetHero(heroId) is null) return;
        Maze.instance.EnqueueSubHero(heroId);
        var slot = UIManager.CreateUIObject<uSubHeroSlot>(root_)!;
        // Makes the order of the slots as siblings the reverse of the queue's: the head of the
        // queue comes last.
        slot.Transform.SetAsFirstSibling();
        slot.Init(heroId);
        heroes_.Enqueue(slot);
    }

    public void DequeueHero()
    {
        if (heroes_.TryDequeue(out var first)) Destroy(first.SceneObject);
        ReSize();
    }

    private void ReSize()
    {
        // Slots start at x = 0, 85, 154 and 223: the first takes 80 + 5, each later one 0.8 * 80 +
        // 5 = 69.
        float x = 0, scale = 1;
        foreach (var slot in heroes_)
        {
            slot.Put(root_.SceneObject, Alignment.MiddleLeft, x, 0, uSubHeroSlot.Side, uSubHeroSlot.Side);
            slot.Transform.LocalScale = new(scale);
            (x, scale) = (x + scale * uSubHeroSlot.Side + Gap, WaitingScale);
        }
    }
}

[Template("uis/kor/battle/subhero")]
public class uSubHeroSlot : QelUIScenelet, ILook
{
    public const float Side = 80;

    [Ui] private Image icon_;

    Box ILook.Look() => Row(Picture(out icon_, "helmet", Side - 8)).On("card").Center().Size(Side);

    public void Init(long heroId)
    {
        if (Hero.instance.GetHero(heroId) is { } hero)
            QelIcon?.At(uItemCard.SmallSpriteFolder).Get($"{hero.SkinTable.Icon}", uItemCard.DefaultIcon, icon_);
    }
}
