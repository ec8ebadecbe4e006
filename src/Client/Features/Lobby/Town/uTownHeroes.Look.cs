using Host;
using static Kit;

public partial class uTownHeroes : ILook
{
    private const float Slot = 44, Step = 46;

    Box ILook.Look()
    {
        selectSlotPos_ = new SceneObject(nameof(selectSlotPos_), SceneObject, ui: true).Transform;
        selectSlotCanvas_ = selectSlotPos_.SceneObject.AddComponent<Canvas>();
        fxPos_ = new SceneObject(nameof(fxPos_), SceneObject, ui: true).Transform;
        selectSlotPos_.SceneObject.Clear().Fill(SceneObject);
        (selectSlotCanvas_.OverrideSorting, selectSlotCanvas_.SortingLayer) = (true, "UI");
        fxPos_.SceneObject.Put(SceneObject, Alignment.MiddleCenter, 0, 0, Slot, Slot);
        for (int i = 0; i <= GlobalVariable.maxPartyMember_; i++)
        {
            var slot = Templates.Get<uTownHeroSlot>().Copy(SceneObject);
            slot.Put(SceneObject, Alignment.MiddleLeft, i * Step, 0, Slot, Slot);
            heroSlots_.Add(slot.GetComponent<uTownHeroSlot>()!);
        }
        return PlaceOf(SceneObject);
    }

    /// <summary>Says what a touch on one of the places does.</summary>
    internal void Bind(Component target, string operation)
    {
        for (int i = 0; i < heroSlots_.Count; i++)
        {
            var button = heroSlots_[i].GetOrAddComponent<Button>();
            button.Look = StateLook.None;
            button.OnClick.Bind(target, operation, i);
        }
    }
}
