using Host;

public partial class uTownHeroes : IDesigned
{
    private const float Slot = 50, Step = 54;

    void IDesigned.Design()
    {
        selectSlotPos_.SceneObject.Fill(SceneObject);
        (selectSlotCanvas_.OverrideSorting, selectSlotCanvas_.SortingLayer) = (true, "UI");
        fxPos_.SceneObject.Put(SceneObject, Alignment.MiddleCenter, 0, 0, Slot, Slot);
        for (int i = 0; i <= GlobalVariable.maxPartyMember_; i++)
        {
            var slot = Templates.Get<uTownHeroSlot>().Copy(SceneObject);
            slot.Put(SceneObject, Alignment.MiddleLeft, i * Step, 0, Slot, Slot);
            heroSlots_.Add(slot.GetComponent<uTownHeroSlot>()!);
        }
    }

    /// <summary>Says what a touch on one of the places does.</summary>
    internal void Bind(Component target, string operation)
    {
        for (int i = 0; i < heroSlots_.Count; i++) heroSlots_[i].GetOrAddComponent<Button>().OnClick.Bind(target, operation, i);
    }
}
