/*
 * Tests the catalogue of packs, BundleDescript, and the list that decides what is downloaded,
 * BundleList. The first two tests use packs from Install, looking them up by path and checking the
 * file that holds them. The last builds an old and a fresh list by hand and compares which records
 * get marked, written and read.
 */
using BundleSystem;
using BundleSystem.Datas;
using Qel.Patch;

namespace Client.Tests.Assets;

public class CatalogueTests : AssetWorld
{
    [Fact]
    public void What_the_catalogue_lists_is_found_by_path_and_anything_else_is_built_in()
    {
        // Both files are called "hero" without their ending. A lookup without an ending gives the
        // first, with id 0.
        Install(("character_physical_model", [], [("hero.object", "hero"), ("hero.txt", "later")]));
        var hero = BundleDescript.FindAsset("character/physical/model/hero")!;
        Assert.Equal((eResourceAt.bundle, 0), (hero.eAt, hero.id));
        Assert.Same(hero.bundle, BundleDescript.FindBundle("character/physical/model"));
        // The beginning of a path is enough here, while FindBundle above was given the whole one.
        Assert.Equal(["character_physical_model.ab"], BundleDescript.FindBundleAtPath("character/physical")!.Select(static b => b.path));

        // A path that no pack lists gives a resources entry named after its last part, ending
        // included. Asking again gives the same object, and an empty path gives null.
        var other = BundleDescript.FindAsset("sound/Cantor.x")!;
        Assert.Equal((eResourceAt.resources, "Cantor.x"), (other.eAt, other.name));
        Assert.Same(other, BundleDescript.FindAsset("sound/Cantor.x"));
        Assert.Null(BundleDescript.FindAsset(""));
    }

    [Fact]
    public void The_file_is_read_and_written_byte_for_byte()
    {
        // The first pack needs the second, so the file has to hold a reference to a pack that
        // comes later.
        Install(("a", ["b"], [("x.txt", ""), ("cellar.scene", "")]), ("b", [], [("y.txt", "")]));
        string first = Path.Combine(Folder, "catalogue"), second = Path.Combine(Folder, "again");
        BundleDescript.Instance.Serialize(second);
        Assert.Equal(File.ReadAllBytes(first), File.ReadAllBytes(second));

        byte[] damaged = File.ReadAllBytes(first);
        // Only packs 0 and 1 exist, so 9 refers to none and reading must refuse it. The line after
        // next cuts the file off at 40 bytes instead.
        damaged[^1] = 9; // the pack of the last asset
        Assert.Throws<InvalidDataException>(() => BundleDescript.Instance.DeSerialize(damaged));
        Assert.ThrowsAny<IOException>(() => BundleDescript.Instance.DeSerialize(File.ReadAllBytes(first)[..40]));
    }

    [Fact]
    public void Packs_are_fetched_when_missing_or_changed_and_only_in_their_group()
    {
        var setting = PatchSystem.Instance!.setting;
        BundleList old = new(), fresh = new();
        foreach (var (name, group, there, oldCrc) in new (string, eBundleGroup, bool, uint)[]
        {
            ("same", eBundleGroup.StepOne, true, 1), ("changed", eBundleGroup.StepOne, true, 2), ("deleted", eBundleGroup.StepOne, false, 1),
            ("voice", eBundleGroup.Voice_Jpn, false, 1), ("second", eBundleGroup.StepTwo, false, 1),
        })
        {
            var record = new BundleList.Record { id = fresh.records.Count, crc = 1, group = (int)group, size = 0.25f, path = name };
            fresh.AddRecord(record);
            // The old list gets the same record with a checksum of its own: 2 against 1 for
            // "changed", and equal for the others.
            record.crc = oldCrc;
            old.AddRecord(record);
            // "deleted" has the right checksum but no file, which is reason enough to fetch it.
            if (there) Host.SafeFile.Write(setting.CombineBundlePath(record), "pack");
        }
        // None takes in the steps but leaves out the voices; a named group marks only its own.
        // Each call starts the marks afresh, so "voice" stands alone after StepOne.
        foreach (var (group, marked) in new[]
        {
            (eBundleGroup.None, "changed deleted second"), (eBundleGroup.StepOne, "changed deleted"), (eBundleGroup.Voice_Jpn, "voice"), (eBundleGroup.StepThree, ""),
        })
        {
            fresh.MarkForUpdate(old, group);
            Assert.Equal(marked, string.Join(' ', fresh.GetUpdateMarkRecords().Select(static r => r.path)));
        }

        fresh.MarkForUpdate(old, eBundleGroup.StepOne);
        string file = Path.Combine(Folder, "list");
        // Only records without a mark are written. "voice" and "second" are among them, although
        // their files are missing, because they are outside the group that was marked.
        fresh.SerializeUnMarked(file);
        var read = new BundleList();
        read.DeSerialize(file);
        Assert.Equal(["same", "voice", "second"], read.records.Values.Select(static r => r.path));

        read.Clear();
        // The first line is skipped whatever it says. The third field holds the largest uint,
        // which an int could not take, and the record must come out again exactly as it went in.
        read.LoadText("whatever\n5,0,4294967295,1,2,0.5,True,x.ab\r\n");
        Assert.Equal("5,0,4294967295,1,2,0.5,True,x.ab", read.GetRecord(5)!.Encord());
        // A path that leads out of the bundle folder gives null.
        Assert.Null(setting.FindBundlePath(new() { path = "../x" }));
    }
}
