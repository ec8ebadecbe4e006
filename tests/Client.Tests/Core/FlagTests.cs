using Qel.Flags;
using Qel.Flags.Events;
using Qel.Flags.Logic;
using QelAdders;
using QelSwitch;

namespace Client.Tests.Core;

public class FlagTests : ClientWorld
{
    [Fact]
    public void Several_level_ups_count_from_the_first_and_outlast_the_run()
    {
        UserLevelUp.OnUserLevelUp(5, 6, 10, 20);
        UserLevelUp.OnUserLevelUp(6, 7, 20, 30);
        UserLevelUp.Instance.Save();
        QelPlayerPrefs.Save();
        Restart();
        Assert.False(UserLevelUp.Instance.IsOn());
        UserLevelUp.Instance.Load();
        Assert.Equal((true, 5, 7, 0L), (UserLevelUp.Instance.IsOn(), UserLevelUp.Instance.prevLevel, UserLevelUp.Instance.currentLevel, UserLevelUp.Instance.currentExp));
        QelPlayerPrefs.SetIntList(UserLevelUp.keyName, 7, 7);
        UserLevelUp.Instance.Load();
        Assert.False(UserLevelUp.Instance.IsOn());
    }

    [Fact]
    public void Content_is_requested_and_data_received_bit_by_bit()
    {
        RequestOpenContent.On(eContentType.Max, "x");
        Assert.False(RequestOpenContent.Instance.IsOn());
        OpenTownContent.OnOpenContents(0);
        Assert.False(OpenTownContent.Instance.IsOn());
        OpenTownContent.OnOpenContents(12);
        Assert.Equal((true, 12), (OpenTownContent.Instance.IsOn(), OpenTownContent.Instance.tableIndex));
        ReceiveLogicData.SetReceived(eDataType.DungeonRecords);
        Assert.False(ReceiveLogicData.IsReceived(eDataType.DungeonRecords | eDataType.ChapterRecords));
    }

    [Fact]
    public void The_longest_effect_holds_the_bar()
    {
        var flag = new Qel.Flags.Battle.CrowdControl();
        flag.Push(2, 2);
        flag.Push(5, 10);
        flag.Push(5, 5);
        flag.CalcCrowdControlTime();
        Assert.Equal(0.5f, flag.Rate);
        flag.CalcCrowdControlTime();
        Assert.Equal(0, flag.Rate);
    }

    private sealed class Count : Adder<Count>;

    private sealed class Mark : QelFlags.Flag<Mark>;

    [Fact]
    public void Switches_are_saved_by_their_places()
    {
        var set = new SwitchSerializer(4);
        set.Regist(1, Count.Instance);
        set.Regist(3, Mark.Instance);
        Assert.Equal("00000000", Save());
        Count.Instance.Reset(3);
        Mark.Instance.On();
        string saved = Save();
        Assert.Equal("02000000" + "0100000003000000" + "0300000001000000", saved);
        set.ResetAll();
        set.DeSerialize(new BinaryReader(new MemoryStream(Convert.FromHexString(saved))));
        Assert.Equal((3, true), (Count.Instance.GetState(), Mark.Instance.IsOn()));
        Assert.Throws<InvalidDataException>(() => set.DeSerialize(new BinaryReader(new MemoryStream([1, 0, 0, 0, 9, 0, 0, 0, 0, 0, 0, 0]))));

        string Save()
        {
            var bytes = new MemoryStream();
            set.Serialize(new BinaryWriter(bytes));
            return Convert.ToHexString(bytes.ToArray());
        }
    }
}
