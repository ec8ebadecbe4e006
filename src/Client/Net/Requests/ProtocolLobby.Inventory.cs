/*
 * Widens the inventory and sends the requests that assemble items or combine costumes. The
 * expansion steps live in User: one method raises them after payment, the other fetches the user
 * anew and compares the step before and after. Assembly and costume answers are passed to
 * ItemLogic together with what was asked, since the handlers need both.
 */
using System.Collections;
using Halvex;
using Qel.Shared;
using ItemLogic = Qel.Logics.Item;
using User = Qel.Logics.User;

/// <summary>Room in the inventory, and what is made of what lies there.</summary>
public static partial class ProtocolLobby
{
    public static IEnumerator RequestInvenSlotAdd(Coroutine task, short slotType, short nextStep) =>
        Ask<InvenSlotAddResp>(task, new InvenSlotAddReq { SlotType = slotType, SlotStep = nextStep }, answer =>
        {
            var type = (ExpansionType)slotType;
            // The type is checked first, so a type other than these two pays nothing, and the step
            // goes up only when PayExpansion returns true.
            if (type is not (ExpansionType.Hero or ExpansionType.Inven) || !PayExpansion(type, nextStep, answer.Cost)) return;
            if (type == ExpansionType.Hero) User.instance.SetHeroInvenAddStep();
            else User.instance.SetInvenAddStep();
        });

    /// <summary>Looks whether an item that came by mail has brought more room.</summary>
    public static IEnumerator GetUserInvenInfo(Coroutine task, ItemType itemType) =>
        Ask<UserInfoResp>(task, new UserInfoReq(), answer =>
        {
            // Must be taken before SetUserInfo overwrites the step. For EquipInven a step that
            // goes from 3 to 4 shows 1290032; one that stays at 3, also because the answer held no
            // user, shows 1290033.
            int before = Step();
            if (answer.User is { } user) User.instance.SetUserInfo(user);
            if (itemType is not (ItemType.EquipInven or ItemType.HeroInven)) return;
            Dialog.Note(Step() <= before ? 1290033 : itemType == ItemType.EquipInven ? 1290032 : 1290031);

            int Step() => itemType switch
            {
                ItemType.EquipInven => User.instance.InvenStep,
                ItemType.HeroInven => User.instance.HeroInvenStep,
                _ => 0,
            };
        });

    /// <summary>
    /// callback is handed to ItemLogic with the answer and isn't called here.
    /// </summary>
    public static IEnumerator RequestItemAssembly(Coroutine task, RequestComposeInfo requestInfo, Action? callback) =>
        Ask<ItemAssemblyResp>(task, new ItemAssemblyReq
        {
            IsChaning = requestInfo.isChanning,
            CombineType = requestInfo.combineType,
            CombineCount = requestInfo.composeCount,
            TargetId = requestInfo.targetId,
        }, answer => ItemLogic.instance.ResponseItemAssembly(answer, requestInfo, callback));

    /// <summary>
    /// The second item is sent only for CostumeCompose, though the handler gets both indexes in
    /// either case. For other types no request goes out.
    /// </summary>
    public static IEnumerator RequestCostumeCombine(Coroutine task, short combineType, int itemIndex1, int itemIndex2)
    {
        var request = new CostumeCombineReq { CombineType = combineType, ItemId1 = itemIndex1 };
        switch ((CombineType)combineType)
        {
            case CombineType.CostumeCompose: request.ItemId2 = itemIndex2; break;
            case CombineType.CostumeRecharge: break;
            default: return Nothing();
        }
        return Ask<CostumeCombineResp>(task, request,
            answer => ItemLogic.instance.ResponseCostumeCombine(answer, combineType, itemIndex1, itemIndex2));
    }
}
