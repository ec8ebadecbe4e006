/*
 * Keeps a queue of visited places and works through it in an endless task that runs from OnCreate.
 * Each pass asks for the content of new entries, but only the first entry may be shown or removed.
 * Show adds entries, and OnNews moves their request and show marks on.
 */
using System.Collections;

namespace Telmo.OfferKit;

/// <summary>Shows what the kit offers at the places that the player comes to, one after the other.</summary>
public partial class Placement : IEntity
{
    private readonly List<Content> contents = [];

    /// <summary>One visit to a place.</summary>
    public class Content(string name)
    {
        public readonly IOfferPlacement placement = OfferKitSystem.Kit.CreatePlacement(name);
        public eTransaction show, request;
    }

    public void OnCreate()
    {
        // Attached before the task starts, so that no answer to a request is missed.
        OfferKitSystem.Kit.News += OnNews;
        OfferKitSystem.Instance.StartTask(CoShowPlacement());
    }

    public void OnDestroy() => OfferKitSystem.Kit.News -= OnNews;

    public static void Show(string name)
    {
        QelDebug.Log("Placement : " + name);
        if (OfferKitSystem.Useable && OfferKitSystem.IsConnected) OfferKitSystem.GetPlacement.contents.Add(new(name));
    }

    public static void DungeonStart(DungeonTable row) => ShowOfStage(row.TJPEnter);
    public static void DungeonComplete(DungeonTable row, bool success) => ShowOfStage(success ? row.TJPSuccess : row.TJPFail);

    private static void ShowOfStage(string name)
    {
        if (name.Length > 0) Show(name);
    }

    private IEnumerator CoShowPlacement()
    {
        while (true)
        {
            if (!OfferKitSystem.IsConnected) contents.Clear();
            for (int i = 0; i < contents.Count; i++)
            {
                if (contents[i].request != eTransaction.none) continue;
                // Set before the call because NoOffers answers inside it; the other way round,
                // pending would replace complete and the entry would block the queue.
                contents[i].request = eTransaction.pending;
                contents[i].placement.RequestContent();
            }
            if (contents.Count > 0 && contents[0].request == eTransaction.complete) Advance(contents[0]);
            yield return null;
        }
    }

    private void Advance(Content first)
    {
        // Three cases: content that is available and ready is shown, an entry being shown stays
        // until it is closed, and the rest leaves the queue. With NoOffers an entry that is first
        // goes in the same pass that requests it.
        if (first.show == eTransaction.none && first.placement is { IsContentAvailable: true, IsContentReady: true })
        {
            first.show = eTransaction.pending;
            first.placement.ShowContent();
        }
        else if (first.show != eTransaction.pending) contents.Remove(first);
    }
}
