/*
 * Prepares the tests of items: it loads the CSV tables, starts the game logic and logs in a player
 * of level 1. The order matters, since logic and login work on the loaded tables. Listening starts
 * last, so Heard holds only the events that a test causes.
 */
using Client.Tests.Player;
using Qel.Events.Item;
using Qel.Shared;

namespace Client.Tests.Items;

/// <summary>A player with an empty bag and the game's own tables.</summary>
public abstract class ItemWorld : PlayerWorld
{
    protected const int Scroll = 1001, Sword = 20301, WeaponStone = 13111;

    protected ItemWorld()
    {
        foreach (string file in Directory.EnumerateFiles(Path.Combine(AppContext.BaseDirectory, "World"), "*Table.csv"))
        {
            using var rows = File.OpenRead(file);
            TableManager.LoadTable(Path.GetFileName(file), rows);
        }
        QelLogic.instance!.Init();
        Record = LogIn(new() { Profile = new() { Id = PlayerId, Level = 1 } });
        ItemEvent.Regist(message => Heard.Add(((ItemEvent)message).ItemEventType));
    }

    protected static Qel.Logics.Item Bag => Qel.Logics.Item.instance;

    protected Qel.Shared.User Record { get; }

    protected List<ItemEventType> Heard { get; } = [];

    protected static Qel.Objects.EquipItem Own(int code, long serial, int evolve = 3)
    {
        // Fails here if the bag refuses the piece, so that a test does not go on with a missing
        // one.
        Assert.True(Bag.AddEquipItem(new EquipItem { Id = code, Serial = serial, Evolve = evolve, RandomStatus1 = 1, RandomStatus2 = 4 }, false, false));
        return Bag.GetEquipItem(serial)!;
    }
}
