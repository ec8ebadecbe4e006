using System.Collections;
using Host.Desktop;
using Qel.Consts;
using Qel.Shared;
using Server;
using Server.Features;

namespace Journeys.Features;

internal sealed class Equipment : JourneyFeature
{
    /// <summary>"piece CODE UPGRADE [TRANSCEND] [LEVEL OF THE OPTIONS] [1 IF SEALED]"</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new() { ["piece"] = GivePiece };

    /// <summary>"growth CODE" lists upgrade, transcend step and the sum of the option levels of each such piece in the bag: 10/1/6,0/0/5.</summary>
    public override void List(Belongings owned)
    {
        foreach (var same in Qel.Logics.Item.instance.ItemRepository?.EquipItems.Values.GroupBy(static piece => piece.Id) ?? [])
            owned[$"growth {same.Key}"] = string.Join(',', same.Select(static piece =>
                $"{piece.RealUpgrade}/{piece.Transcend}/{Enumerable.Range(0, piece.GetExtraStatusCount()).Sum(piece.GetExtraStatusLevel)}"));
    }

    /// <summary>"material CODE [N]" presses the card of such a piece, the first or the N-th, in the list beside a growth.</summary>
    /// <remarks>"thing CODE [UPGRADE]" presses a stack or a piece in the open tab of the bag, and scrolls to it.</remarks>
    public override void AddOrders(InputScript script, Installation game)
    {
        script.Add("material", words => PressMaterial(int.Parse(words[0]), words.Length > 1 ? int.Parse(words[1]) : 1));
        script.Add("thing", words => PressThing(script, int.Parse(words[0]), words.Length > 1 ? int.Parse(words[1]) : null));
    }

    private static IEnumerable PressThing(InputScript script, int code, int? upgrade)
    {
        const int Turns = 60;
        Host.SceneObject? Find() => ScreenElements.Find(nameof(uInventory_ItemSlot)).Find(card => card.GetComponent<uInventory_ItemSlot>() is { } slot && ScreenElements.Reach(card) is not null
            && (slot.ItemIndex == code || Qel.Logics.Item.instance.GetEquipItem(slot.Serial) is { } piece && piece.Id == code && piece.Upgrade == (upgrade ?? piece.Upgrade)));
        yield return script.Do($"see {nameof(uInventory_ItemSlot)}");
        for (int turn = 0; turn < Turns; turn++)
        {
            yield return ScriptOrders.Wait(0.3f);
            if (Find() != null) break;
            yield return script.Do($"scroll uInventory_ItemInfo/scroll_ {(turn == 0 ? 200 : -5)}");
        }
        yield return PressCard(Find);
    }

    private static IEnumerable PressMaterial(int code, int nth) => PressCard(() =>
        ScreenElements.Find($"{nameof(uEquipment_MaterialEquipInventory)}/{nameof(uEquipment_MaterialEquipSlot)}")
            .Where(slot => Qel.Logics.Item.instance.GetEquipItem(slot.GetComponent<uEquipment_MaterialEquipSlot>()!.EquipSerial)?.Id == code).ElementAtOrDefault(nth - 1));

    /// <summary>Once it is found and has come to rest.</summary>
    public static IEnumerable PressCard(Func<Host.SceneObject?> find)
    {
        System.Numerics.Vector2? place = null;
        yield return ScriptOrders.Until(() =>
        {
            var card = find();
            var before = place;
            place = card == null ? null : ScreenElements.Reach(card);
            return before is not null && place is not null && ScriptOrders.HasComeToRest(before.Value, place.Value);
        }, "No such card can be pressed.");
        yield return ScriptOrders.Click(place!.Value);
    }

    private static void GivePiece(Player player, int[] n)
    {
        var piece = player.Grant(n[0], 1, Reason.None).EquipItems![0];
        var facts = PieceFacts.Of(piece)!.Value;
        (piece.Upgrade, piece.WValue, piece.Seal) = (n[1], n.ElementAtOrDefault(2), n.ElementAtOrDefault(4) == 1);
        piece.Exp = EquipUpgradeRules.ExpBelow(EquipUpgradeType.HeroEquip_Upgrade, piece.Upgrade, facts.Tier, piece.Evolve);
        int Level(int option) => option < facts.OptionCount ? Math.Clamp(n.ElementAtOrDefault(3), 1, ItemConst.GetMaxOptionLevel(piece.WValue, option)) : 0;
        (piece.RandomStatus1, piece.RandomStatus2, piece.RandomStatus3, piece.RandomStatus4, piece.RandomStatus5) = (Level(0), Level(1), Level(2), Level(3), Level(4));
    }
}
