/*
 * Runs the patch of a log-in against a local server and checks what was asked for, what the player
 * is told and what lies on the device. Patch plays until all is over or an alert comes. Start
 * stands for a new start of the program and clears the alerts and the recorded requests, so the
 * counts cover what was asked since the last Start. Most tests spoil an answer, a file on the
 * server or a file on the device, and then expect a later patch to put it right.
 */
using BundleSystem;
using BundleSystem.Datas;
using Host;
using Qel.Patch;
using QelMessenger;
using QelNotify.Login;
using static Client.Tests.Assets.FileServer;

namespace Client.Tests.Assets;

public class PatchTests : PatchWorld
{
    // What the way into the game asks for by name.
    private static readonly string[] residents =
    [
        "shaders", "dependenceassets", "uis/kor/common", "sound/ui", "sound/effect", "glint/ui", "glint/ui/kor", "spriteatlas/icons/kor",
        "icons/kor/icon_herolist_small", "icons/kor/icon_item", "icons/kor/icon_item_pictogram", "icons/kor/icon_contents",
    ];

    /// <summary>
    /// Takes a note if consent is asked for; Start turns that question off, so it has to stay
    /// empty.
    /// </summary>
    private readonly List<string> asked = [];

    /// <summary>
    /// Expects exactly one zip for the group and fails if there are more or none.
    /// </summary>
    private string Archive(string group) => Assert.Single(Directory.GetFiles(Path.Combine(Server.Folder, "patch", group, "patch"), "*.zip"));

    /// <summary>
    /// The list of packs, bundledescript.ab, is left out, so an empty result means that no pack was
    /// fetched even if the list was looked at.
    /// </summary>
    private string[] Packs => [.. Server.Asked.Where(static a => a.StartsWith("packs/", StringComparison.Ordinal) && !a.EndsWith("/bundledescript.ab", StringComparison.Ordinal))];

    [Fact]
    public void The_first_start_fetches_all_the_next_nothing_and_a_change_only_itself()
    {
        StaticBundlePatch_Start.Regist(_ => asked.Add("consent"));
        Assert.True(Patch());
        Assert.Empty(asked);
        CheckPacks();
        Assert.True(UnitTable.table_.Count > 90);
        Assert.NotEmpty(Directory.GetFiles(GlobalVariable.PathForDocumentsFile(), "StringLogin_*.csv"));
        Assert.All(residents, static pack => Assert.Equal(eResourceAt.bundle, BundleDescript.FindBundle(pack)!.eAt));
        Assert.True(BundleDescript.HasScene("townview") && BundleDescript.HasAsset("lobby/ambience"));
        Assert.Equal("m_knight_fire_101", ((SceneObject)QelResources.At("test").LoadAsset("character/magic/knight/m_knight_fire_101").obj!).Name);

        Start();
        Assert.True(Patch());
        Assert.Empty(Packs);
        // Other requests for the group are allowed, such as a look at its revision; the folder
        // that holds the archive must be left alone.
        Assert.DoesNotContain(Server.Asked, static a => a.StartsWith("patch/String/patch/", StringComparison.Ordinal));

        // The scene is part of the pack scenes.ab, so this one line must cost a single download.
        Change("scenes/townview.scene", "fountain\n");
        Start();
        var seen = new List<(eProcess, int, int, float)>();
        Patch_Progress.Regist(m =>
        {
            if (m is Patch_Progress { tag: 1 } p) seen.Add((p.process, p.currentCount, p.totalCount, p.progress2));
        });
        Assert.True(Patch());
        Assert.Equal(["packs/g1/scenes.ab"], Packs);
        // The first and the last report are fixed, 0 of 1 and 1 of 1; those between are not
        // compared, as their number may vary.
        Assert.Equal([(eProcess.begin, 0, 1, 0f), (eProcess.complete, 1, 1, 1f)], [seen[0], seen[^1]]);
        CheckPacks();
    }

    [Theory]
    [InlineData(nameof(Trouble.Refusal))]
    [InlineData(nameof(Trouble.Cut))]
    [InlineData(nameof(Trouble.Damage))]
    [InlineData(nameof(Trouble.Silence))]
    [InlineData(nameof(Trouble.Trickle))]
    public void A_failure_in_the_middle_ends_in_an_alert_and_the_next_start_goes_on_there(string name)
    {
        var trouble = Enum.Parse<Trouble>(name);
        // The trouble hits one pack in the middle, so some are already on the device when the
        // patch fails.
        Server.Troubles = path => path.Contains("glint_cc", StringComparison.Ordinal) ? trouble : Trouble.None;
        // Silence holds its answer back for 30 seconds and Trickle sends a byte every 100 ms. Four
        // seconds of patience end both early and keep the test short.
        if (trouble is Trouble.Silence or Trouble.Trickle) WebRequest.Patience = TimeSpan.FromSeconds(4);
        Assert.False(Patch());
        Assert.EndsWith("Error (-2000)\nNetwork Error", Assert.Single(Alerts));
        int fetched = Packs.Length;
        // Without a good number of packs asked for before the failure, the next start would have
        // nothing to build on.
        Assert.True(fetched > 20);

        Server.Troubles = static _ => Trouble.None;
        // Patience is static, so the short one is taken back before the patch that has to succeed.
        WebRequest.Patience = TimeSpan.FromSeconds(20);
        Start();
        Assert.True(Patch());
        // The pack that failed is asked for once more, while shaders.ab, which came through
        // before, is not.
        Assert.Equal(1, Packs.Count(static p => p.Contains("glint_cc", StringComparison.Ordinal)));
        Assert.DoesNotContain("packs/g1/shaders.ab", Packs);
        CheckPacks();
    }

    [Fact]
    public void A_full_disk_ends_in_an_alert_too()
    {
        string file = Path.Combine(Folder, "g1", "sound_ui.ab");
        // The folder has to exist before the file in it can stand for the full disk.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // The disk has room again when the using ends, which the next patch needs.
        using (FullDisk(file)) Assert.False(Patch());
        Assert.EndsWith("Error (-1002)\nDownload Failed", Assert.Single(Alerts));
        Start();
        Assert.True(Patch());
        CheckPacks();
    }

    [Fact]
    public void A_full_disk_is_named_when_it_has_no_room_for_the_texts()
    {
        StringTable.Init(eLocalize.eng);
        // The expected words are looked up in the table, so a new wording does not break the test.
        string words = StringTable.GetData(eZorStringType.Login, 3010);
        string texts = Directory.CreateDirectory(GlobalVariable.PathForDocumentsFile()).FullName;
        using (FullDisk(Path.Combine(texts, "StringLevel_ENG.csv"))) Assert.False(Patch(packs: false));
        Assert.Equal(words, Assert.Single(Alerts));
        Assert.Contains(Errors, static e => e.Contains(".zip", StringComparison.Ordinal));
        // The string tables are static and would otherwise stay loaded for later tests.
        StringTable.UnloadAll();
    }

    [Fact]
    public void Killed_at_any_moment_it_goes_on_at_the_next_start()
    {
        // The patch is broken off after 8, 68, 128 and 188 frames, each time going on from what
        // the run before has left.
        for (int frames = 8; frames < 200; frames += 60)
        {
            Qel.CoroutineSystem.Play(PatchPacks());
            for (int i = 0; i < frames; i++)
            {
                Step();
                // The server answers on other threads, in real time, so each frame leaves it a
                // moment to get on.
                Thread.Sleep(1);
            }
            Start();
        }
        // What a kill within a write leaves, and a list that somebody else has damaged.
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "g2")).FullName, "glint_cc.ab.new"), "half");
        File.WriteAllBytes(Path.Combine(Folder, "LocalBundleList.bytes"), [255, 255, 255, 255]);
        Assert.True(Patch());
        CheckPacks();
        // This time the list is sound and the pack is there but wrong, so looking for missing
        // files would not be enough.
        File.WriteAllText(Path.Combine(Folder, "g1", "scenes.ab"), "damaged");
        Start();
        Assert.True(Patch());
        CheckPacks();
    }

    [Fact]
    public void A_download_over_a_network_needs_the_players_consent()
    {
        Setting.AsksBeforeDownload = true;
        Action? agree = null;
        StaticBundlePatch_Start.Regist(m => agree = ((StaticBundlePatch_Start)m).onFinish);
        Qel.CoroutineSystem.Play(PatchPacks());
        PlayUntil(() => agree is not null);
        // With the question open, twenty more steps must not bring a single request for a pack.
        Step(20);
        Assert.Empty(Packs);
        // The message carries the callback, and calling it is the player's consent.
        agree!();
        // It is enough to see that the download has begun; its end is not awaited.
        PlayUntil(() => Packs.Length > 10);
    }

    [Theory]
    [InlineData("Data", "UnitTable.csv", "Index\nno number", "UnitTable")]
    [InlineData("String", "StringLevel_ENG.csv", "Index,Text_eng\nno number,x", "StringLevel_ENG")]
    [InlineData("Data", null, "", ".zip")]
    [InlineData("String", null, "", ".zip")]
    public void An_archive_that_can_not_be_used_ends_in_an_alert_and_a_mended_one_is_fetched(string group, string? entry, string text, string named)
    {
        string archive = Archive(group);
        byte[] good = File.ReadAllBytes(archive);
        // With no entry the archive is three bytes that are no zip. Otherwise it opens well, but
        // holds a table with a row whose index is no number.
        File.WriteAllBytes(archive, entry is null ? [1, 2, 3] : AssetWorld.Zip((entry, text)));
        StringTable.Init(eLocalize.eng);
        Assert.False(Patch(packs: false));
        Assert.Contains("Error (-1002)", Assert.Single(Alerts));
        // The log has to say which table or archive was at fault, as the alert gives just a
        // number.
        Assert.Contains(Errors, e => e.Contains(named, StringComparison.Ordinal));
        // The screen must not stay blocked after the failure.
        PlayUntil(static () => !UIBlocking.IsBlock);

        File.WriteAllBytes(archive, good);
        Start();
        Assert.True(Patch(packs: false));
        StringTable.UnloadAll();
    }

    [Theory]
    [InlineData("cut")]
    [InlineData("zeros")]
    [InlineData("another server's")]
    public void Texts_that_are_not_those_of_the_revision_are_fetched_again(string found)
    {
        string archive = Archive("String");
        byte[] sound = File.ReadAllBytes(archive);
        Assert.True(Patch(packs: false));
        string file = Directory.GetFiles(GlobalVariable.PathForDocumentsFile(), "StringLevel_ENG.csv")[0], whole = File.ReadAllText(file);
        if (found == "cut") File.WriteAllText(file, whole[..1000]);
        // The length stays the same, so comparing sizes would not reveal the damage.
        if (found == "zeros") File.WriteAllBytes(file, new byte[new FileInfo(file).Length]);
        if (found == "another server's")
        {
            // The revision has not changed, so the file is deleted to make the client fetch the
            // exchanged archive.
            File.Delete(file);
            File.WriteAllBytes(archive, AssetWorld.Zip(("StringLevel_ENG.csv", "Index,Text_eng\n1,Foreign\n")));
            Start();
            using var other = new FileServer(Server.Folder);
            // This comes after Start, which sets the path to the usual server.
            ServerConnectionInfo.instance!.PatchServerPath = other.Address + "/patch";
            Assert.True(Patch(packs: false));
            Assert.Contains("Foreign", File.ReadAllText(file));
            // The right archive is back before the next Start, so the client meets a known
            // revision with a text that came from elsewhere.
            File.WriteAllBytes(archive, sound);
        }
        Start();
        Assert.True(Patch(packs: false));
        Assert.Equal(whole, File.ReadAllText(file));
    }

    [Theory]
    [InlineData("Data")]
    [InlineData("String")]
    public void A_patch_that_holds_nothing_ends_in_an_alert(string group)
    {
        // The archives stay as they are; only the lists beside them are emptied.
        foreach (string list in Directory.GetFiles(Path.GetDirectoryName(Archive(group))!, "p*.txt")) File.WriteAllText(list, "");
        Assert.False(Patch(packs: false));
        Assert.EndsWith("Download Failed", Assert.Single(Alerts));
    }

    [Theory]
    [InlineData("revisions.txt")]
    [InlineData("p0.*.txt")]
    [InlineData("*.zip")]
    public void The_next_start_mends_every_damaged_file_of_the_own_patch_server(string files)
    {
        Change("scenes/townview.scene", "");
        foreach (string file in Directory.GetFiles(Path.Combine(Server.Folder, "patch"), files, SearchOption.AllDirectories)) File.WriteAllText(file, "");
        // Nothing is added to the content this time, so the update has to notice the emptied files
        // themselves and write them anew.
        Change("scenes/townview.scene", "");
        Assert.True(Patch(packs: false));
    }

    [Fact]
    public void Files_that_would_leave_their_folder_are_refused()
    {
        // Two entries lead out of the folder, one upwards and one from the root. The entry
        // evil.txt would stay inside and is refused as well. The backslash counts as a separator,
        // so that file lands in sub.
        File.WriteAllBytes(Archive("String"), AssetWorld.Zip(("../../evil.csv", "x"), ("/evil.csv", "x"), ("evil.txt", "x"), ("sub\\StringLogin_ENG.csv", "Index,Text_eng\n"), ("StringLogin_ENG.csv", "Index,Text_eng\n")));
        // Refused entries are logged and passed over, and the patch as a whole still succeeds.
        Assert.True(Patch());
        Assert.Equal(3, Errors.Count(static e => e.Contains("evil")));
        Assert.True(File.Exists(GlobalVariable.PathForDocumentsFile() + "sub/StringLogin_ENG.csv"));
        Assert.Empty(Directory.GetFiles(Path.GetDirectoryName(Folder)!, "evil*", SearchOption.AllDirectories));
    }
}
