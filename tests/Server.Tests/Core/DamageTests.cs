using System.Text;
using Server.Lobby;
using Server.Storage;

namespace Server.Tests.Core;

public class DamageTests : ServerWorld
{
    private StoreLoss? Loss => Realm.Store.Find<StoreLoss>(0);

    private string FileNamed(string name) => Path.Combine(Folder, "store", name);

    private static byte[] Damage(byte[] file, string how) => how switch
    {
        "cut" => file[..(file.Length / 2)],
        "emptied" => [],
        "overwritten" => Encoding.ASCII.GetBytes(new string('x', 5000)),
        _ => Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(file).Replace("{\"User\"", "\0\"User\"")),
    };

    [Theory]
    [InlineData("cut", true)]
    [InlineData("emptied", true)]
    [InlineData("broken within a record", true)]
    [InlineData("overwritten", false)]
    public void A_damaged_store_is_kept_and_told_of_the_copy_takes_its_place_and_no_id_comes_again(string how, bool copyIsSound)
    {
        Me.User.Dia = 1;
        Restart();
        Me.User.Dia = 2;
        var (lastId, lastSerial) = (LogIn("late").Id, Me.NextSerial());
        byte[] damaged = [];
        Restart(() =>
        {
            File.WriteAllBytes(FileNamed("realm.db"), damaged = Damage(File.ReadAllBytes(FileNamed("realm.db")), how));
            if (!copyIsSound) File.WriteAllBytes(FileNamed("last-start.db"), damaged);
        });

        Assert.Equal(copyIsSound, Loss!.CopyTime is not null);
        Assert.Equal(damaged, File.ReadAllBytes(FileNamed("damaged-1.db")));
        Assert.Equal(copyIsSound ? 1 : null, Realm.Players.Find(Me.Id)?.User.Dia);
        var next = LogIn("next");
        Assert.True(next.Id > lastId && next.Heroes[0].HeroId > lastSerial);
        Restart();
        Assert.Equal(copyIsSound, Loss!.CopyTime is not null); // until somebody has told the player
        Realm.Change(() => Realm.Store.Remove<StoreLoss>(0));
        Restart();
        Assert.Null(Loss);
    }

    [Theory]
    [InlineData("cut")]
    [InlineData("emptied")]
    [InlineData("without its last changes")]
    public void The_first_session_has_a_copy_as_well(string how)
    {
        byte[] before = File.ReadAllBytes(FileNamed("last-start.db"));
        Realm.RunJobs();
        Restart(() => File.WriteAllBytes(FileNamed("realm.db"), how == "without its last changes" ? before : Damage(File.ReadAllBytes(FileNamed("realm.db")), how)));
        Assert.NotNull(Loss!.CopyTime);
        Assert.NotNull(Realm.Players.Find(Me.Id));
    }

    [Fact]
    public void A_killed_server_that_loses_its_journal_loses_nothing_else()
    {
        Me.User.Dia = 1;
        Save();
        File.Copy(FileNamed("realm.db"), FileNamed("killed.db"));
        Restart(() => File.Move(FileNamed("killed.db"), FileNamed("realm.db"), overwrite: true));
        Assert.Equal(1, Me.User.Dia);
    }

    [Fact]
    public void A_copy_that_cannot_be_written_is_left_alone_for_a_while()
    {
        List<string> log = [];
        using var folder = new StoreFolder(Path.Combine(Folder, "other"), log.Add);
        folder.Store.Put(1, new Login { AccountId = "somebody" });
        folder.Store.Commit();
        // Nothing can be deleted or written under a folder's name.
        Directory.CreateDirectory(Path.Combine(Folder, "other", "store", "last-start.db.new"));
        for (int tick = 0; tick < 10; tick++) folder.KeepCopyIfDue();
        Assert.Single(log);
    }

    [Fact]
    public void A_store_that_cannot_be_opened_is_an_error_of_the_disk()
    {
        string folder = Path.Combine(Folder, "other");
        Directory.CreateDirectory(Path.Combine(folder, "store", "realm.db"));
        Assert.Contains("can't be opened", Assert.Throws<IOException>(() => new StoreFolder(folder, static _ => { })).Message);
    }

    [Fact]
    public void A_store_of_a_newer_game_is_left_alone()
    {
        Realm.Folder.Database.Run("PRAGMA user_version = 2");
        Assert.Contains("newer", Assert.Throws<IOException>(() => Restart()).Message);
        Assert.False(File.Exists(FileNamed("damaged-1.db")));
    }
}
