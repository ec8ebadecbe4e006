/*
 * Builds the recycled slots of the list, and builds them again when the cells change size. Every
 * setup passes through Begin, which checks and measures, then SetupItem for each slot, then
 * Complete, which stores the callback and starts listening to the scroll view. Meanwhile
 * setupComplete goes from none to pending to complete, and the methods that bind entries do
 * nothing before complete. Measure derives the slot count and the start position that the binding
 * code uses, and OnOtherCells runs it again later.
 */
using System.Collections;
using System.Numerics;
using Host;

public partial class InfiniteScroll<T>
{
    /// <summary>
    /// Checked before each slot and not during one, so a single slow slot can still exceed it.
    /// </summary>
    private const float SecondsInFrame = 0.01f;

    /// <summary>
    /// Set when the cells change before the list is ready; Complete reads it and then catches up.
    /// </summary>
    private bool hasOtherCells;

    public void Setup(CallbackSetupItem callback) => Setup(item, callback);

    /// <summary>Makes all slots at once, as copies of the template, which becomes the first of them.</summary>
    public void Setup(T? refItem, CallbackSetupItem callback)
    {
        if (!Begin(ref refItem)) return;
        // The template itself becomes slot 0 and is hidden by SetupItem before the first copy is
        // taken from it.
        for (int i = 0; i < items.Length; i++) items[i] = SetupItem(i == 0 ? refItem! : Copy(refItem!));
        Complete(callback);
    }

    public IEnumerator SetupAsync(CallbackSetupItem callback) => SetupAsync(item, callback);

    /// <summary>Makes the slots one after another and leaves the rest to the next frame when one takes too long.</summary>
    public IEnumerator SetupAsync(T? refItem, CallbackSetupItem callback)
    {
        if (!Begin(ref refItem)) yield break;
        var timer = QelDataPool<QelLimitTimer>.Pop();
        for (int i = 0; i < items.Length; i++)
        {
            if (timer.IsLimit(SecondsInFrame)) yield return null;
            items[i] = SetupItem(i == 0 ? item! : Copy(refItem!));
        }
        timer.PushSelf();
        Complete(callback);
        // SetScrollSize and SetScrollPosition only note their wishes while the state is pending.
        // They are carried out here, the size first, because a position is limited by the number
        // of lines.
        if (!reserved.reserve) yield break;
        SetScrollSize(reserved.itemCount, false);
        var scrolling = SetScrollPositionAsync(reserved.itemPos, true);
        while (scrolling.MoveNext()) yield return scrolling.Current;
    }

    /// <summary>Loads the template first.</summary>
    public IEnumerator SetupAsync(string path, CallbackSetupItem callback)
    {
        if (setupComplete != eTransaction.none) yield break;
        var loading = QelDataPool<QelAsync>.Pop();
        QelResources.At("infiniteScroll").LoadAssetAsync(path, loading);
        while (!loading.isDone) yield return null;
        // Read before PushSelf, since the pool may hand the loader to someone else afterwards.
        var template = (loading.obj as BundleSystem.Asset)?.obj as SceneObject;
        loading.PushSelf();
        if (template == null || scrollRect == null)
        {
            QelDebug.LogError($"The list has no slots: there is no template at '{path}'.");
            yield break;
        }
        // The copy stands beside the scroll view at first; as slot 0 it is moved into the grid by
        // SetupItem.
        var copy = template.Copy(scrollRect.Transform.Parent!.SceneObject);
        item = copy.GetComponent<T>() ?? (T)copy.AddComponent(typeof(T));
        var making = SetupAsync(item, callback);
        while (making.MoveNext()) yield return making.Current;
    }

    /// <summary>As <see cref="SetScrollPosition"/>, with one newly filled slot a frame.</summary>
    public IEnumerator SetScrollPositionAsync(int pos, bool adjust)
    {
        if (!IsReady || pos < 0 || gridScrollCount == 0) yield break;
        pos = Math.Min(lastScrollPos, pos);
        // The content moves at once, while the slots follow frame by frame.
        if (adjust) AdjustGridPosition(pos);
        if (pos == gridScrollPos) yield break;
        gridScrollPos = pos;
        // The player may scroll on meanwhile, and then the later place counts.
        for (int i = 0; i < items.Length && gridScrollPos == pos; i++)
        {
            int index = pos * groupItemCount + i;
            if (index >= limitItemCount) yield break;
            if (items[index % items.Length].itemIdx == index) continue;
            Bind(index, again: false);
            yield return null;
        }
    }

    /// <summary>
    /// True means that the state is pending and items has its length but still holds nulls, which
    /// the caller must fill before Complete.
    /// </summary>
    private bool Begin(ref T? template)
    {
        if (setupComplete != eTransaction.none) return false;
        if (scrollRect == null || scrollGrid == null)
        {
            QelDebug.LogError($"A list of {typeof(T).Name} has no scroll view or no grid.");
            return false;
        }
        // Where nobody made a template, the slot's class has one.
        if (template == null)
        {
            template = item = Templates.Get<T>().Copy(scrollGrid!.SceneObject).GetComponent<T>();
            // Otherwise a grid that is laid out only now would move it, and every slot with it.
            template!.SceneObject.SetActive(false);
        }
        if (item == null) item = template;
        setupComplete = eTransaction.pending;
        if (scrollRect!.GetComponentInParent<FitsList>() is { } sheet) sheet.Unfold();
        items = new ItemInfo[DoSetup((UIRect)template!.Transform)];
        // Back to none, so that a later setup may try again.
        if (items.Length == 0) setupComplete = eTransaction.none;
        return items.Length > 0;
    }

    private void Complete(CallbackSetupItem callback)
    {
        callbackSetupItem = callback;
        scrollRect!.OnValueChanged.Add(OnNotify_Drag);
        setupComplete = eTransaction.complete;
        // Not ReCalcGridSize, which would also mark the view as filled though no number of entries
        // is known yet.
        SizeContent();
        if (hasOtherCells) OnOtherCells();
    }

    /// <summary>Takes the measures of grid and template; the number of slots, or 0 when it can't be done.</summary>
    private int DoSetup(UIRect template)
    {
        if (scrollRect!.Horizontal && scrollRect.Vertical)
        {
            QelDebug.LogError("only use horizontal or vertical");
            return 0;
        }
        Lists.FitCells(scrollGrid!, OnOtherCells);
        scrollGrid!.IsRecycled = true;
        gridTransform = scrollGrid.Rect;
        // Kept because SetupItem moves the template, and Measure needs its first place again after
        // each change of cells.
        templatePlace = template.AnchoredPosition;
        return Measure(template);
    }

    /// <summary>The view has become wider or narrower: the same entries in other cells.</summary>
    private void OnOtherCells()
    {
        hasOtherCells = !IsReady;
        if (!IsReady || IsHorizontal || items.Length == 0) return;
        int entries = limitItemCount, first = gridScrollPos * groupItemCount;
        var before = items;
        var template = before[0].item;
        Clear();
        items = new ItemInfo[Measure((UIRect)template.Transform)];
        for (int i = 0; i < items.Length; i++) items[i] = SetupItem(i < before.Length ? before[i].item : MoreOf(template));
        foreach (var spare in before.AsSpan(Math.Min(items.Length, before.Length))) HostObject.Destroy(spare.item.SceneObject);
        if (entries == 0) return;
        SetScrollSize(entries, viewLast: false);
        SetScrollPosition(first / groupItemCount);
    }

    /// <summary>A slot in use may hold what its class has put into it, so the new one comes from the template.</summary>
    private T MoreOf(T slot) =>
        slot is ILook ? Templates.Get<T>().Copy(gridTransform.SceneObject).GetComponent<T>()! : Copy(slot);

    private int Measure(UIRect template)
    {
        groupItemCount = scrollGrid!.Limit == GridLimit.Free ? 1 : scrollGrid.LimitCount;
        itemPading = scrollGrid.Padding;
        itemPivot = template.Pivot;
        itemSize = scrollGrid.CellSize + scrollGrid.Spacing;
        var cell = scrollGrid.CellSize;
        itemStartPos =
            templatePlace + new Vector2(itemPivot.X * cell.X + itemPading.Left, -(1 - itemPivot.Y) * cell.Y - itemPading.Top);
        AlignAcross();

        var (view, scale) = (scrollRect!.Rect.Size, gridTransform.LocalScale);
        float length = IsHorizontal ? view.X : view.Y, step = IsHorizontal ? scale.X * itemSize.X : scale.Y * itemSize.Y;
        // One line more than fit is needed, as a scrolled view can cut a line at both ends. A view
        // of 500 with steps of 120 gives 5 lines, so 6 are made; with 3 entries each that is 18
        // slots.
        viewScrollCount = length <= step ? 1 : (int)MathF.Ceiling(length / step);
        itemScrollCount = viewScrollCount + 1;
        limitItemCount = gridScrollPos = lastScrollPos = gridScrollCount = 0;
        reserved.Clear();
        return itemScrollCount * groupItemCount;
    }

    /// <summary>
    /// Moves the start back by the same share of the breadth at which SetAnchor anchors the slots.
    /// Three cells of 100 with gaps of 10 are 320 wide, the last gap not counted; with 20 of
    /// padding and a share of 0.5 the start moves 170 to the left. It adds to itemStartPos, so
    /// Measure must have set that afresh.
    /// </summary>
    private void AlignAcross()
    {
        int axis = IsHorizontal ? 1 : 0;
        acrossAnchor = scrollGrid!.ChildAlignment.Share(axis);
        float whole = axis == 0 ? itemSize.X * groupItemCount - scrollGrid.Spacing.X : itemSize.Y * groupItemCount - scrollGrid.Spacing.Y;
        float back = acrossAnchor * (whole + itemPading.Along(axis));
        itemStartPos += axis == 0 ? new Vector2(-back, 0) : new Vector2(0, back);
    }

    private ItemInfo SetupItem(T source)
    {
        var rect = (UIRect)source.Transform;
        rect.SetParent(gridTransform, keepWorldPlace: false);
        SetAnchor(rect);
        rect.SizeDelta = scrollGrid!.CellSize;
        rect.AnchoredPosition = itemStartPos;
        rect.LocalScale = Vector3.One;
        source.SceneObject.SetActive(false);
        // A new ItemInfo has the index -1, so the first Bind fills the slot, shows it and puts it
        // in its place.
        return new() { item = source };
    }

    private T Copy(T template) => template.SceneObject.Copy(gridTransform.SceneObject).GetComponent<T>()!;
}
