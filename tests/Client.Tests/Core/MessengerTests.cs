using Host;
using QelMessenger;

namespace Client.Tests.Core;

public class MessengerTests : ClientWorld
{
    private sealed class Call : Messenger<Call>
    {
        public string Text = "";
        protected override void OnReset() => Text = "";
    }

    private readonly List<string> heard = [];

    public MessengerTests() => Call.UnRegistAll();

    private void A(IMessenger m) => heard.Add("A" + ((Call)m).Text);
    private void B(IMessenger m) => heard.Add("B" + ((Call)m).Text);

    private string Send()
    {
        heard.Clear();
        Call.TempInstance.Text = "!";
        Call.TempInstance.BroadCast();
        return string.Concat(heard);
    }

    [Fact]
    public void A_message_is_reset_when_a_handler_throws()
    {
        Call.Regist(static _ => throw new InvalidOperationException());
        Assert.Throws<InvalidOperationException>(Send);
        Assert.Equal("", Call.TempInstance.Text);
    }

    [Fact]
    public void A_listener_hears_once_and_ends_with_its_owner()
    {
        var (first, second) = (new SceneObject("first").AddComponent<Image>(), new SceneObject("second").AddComponent<Image>());
        void Hear(Call call) => heard.Add(call.Text);
        first.Listen<Call>(Hear);
        first.Listen<Call>(Hear);
        Assert.Equal("!", Send());
        // Who ends while the message goes round no longer gets it.
        first.Listen<Call>(_ => HostObject.DestroyNow(second.SceneObject));
        second.Listen<Call>(Hear);
        Assert.Equal("!", Send());
        first.ListenNoMore();
        Assert.False(Call.TempInstance.BroadCast());
    }

    [Fact]
    public void Handlers_run_in_order_and_the_latest_registration_goes_first()
    {
        Assert.False(Call.TempInstance.BroadCast());
        Call.Regist(A);
        Call.Regist(B);
        Call.Regist(A);
        Assert.Equal("A!B!A!", Send());
        Call.UnRegist(A);
        Assert.Equal("A!B!", Send());
        Call.UnRegist(A);
        Call.UnRegist(A);
        Assert.Equal("B!", Send());
        Assert.Equal("", Call.TempInstance.Text);
    }

    [Fact]
    public void A_dispatch_goes_on_over_the_handlers_it_began_with()
    {
        void Change(IMessenger m)
        {
            Call.UnRegist(Change);
            Call.UnRegist(A);
            Call.Regist(B);
        }
        Call.Regist(Change);
        Call.Regist(A);
        Assert.Equal("A!", Send());
        Assert.Equal("B!", Send());
    }

    [Fact]
    public void A_handler_may_announce_the_same_again()
    {
        void Again(IMessenger m)
        {
            if (((Call)m).Text != "!") return;
            Call.TempInstance.Text += "?";
            Call.TempInstance.BroadCast();
        }
        Call.Regist(A);
        Call.Regist(Again);
        Call.Regist(B);
        Assert.Equal("A!A!?B!?B!", Send());
        Assert.Equal("", Call.TempInstance.Text);

        // Whoever asks still finds his answer.
        Call.Regist(m => ((Call)m).Text += " yes");
        Call.TempInstance.Text = "!";
        Call.TempInstance.Query();
        Assert.Equal("! yes", Call.TempInstance.Text);
    }

    [Fact]
    public void A_question_keeps_what_a_handler_wrote()
    {
        Call.Regist(m => ((Call)m).Text += " yes");
        Call.TempInstance.Text = "ready?";
        Assert.True(Call.TempInstance.Query());
        Assert.Equal("ready? yes", Call.TempInstance.Text);
        Call.TempInstance.Reset();
        Assert.Equal("", Call.TempInstance.Text);
    }

    private sealed class Piece : QelDataPool<Piece>
    {
        public int Value;
        protected override void OnReset() => Value = 0;
    }

    [Fact]
    public void A_pooled_object_comes_back_clean_and_only_once()
    {
        World.Reset();
        int errors = 0;
        Log.Written += (level, _) => errors += level == LogLevel.Error ? 1 : 0;
        Qel.Data.Clear();
        var piece = Piece.Pop();
        piece.Value = 5;
        piece.PushSelf();
        piece.PushSelf();
        Assert.Equal(1, errors);
        Assert.Same(piece, Piece.Pop());
        Assert.True(piece.IsUsing);
        Assert.Equal(0, piece.Value);
        Assert.NotSame(piece, Piece.Pop());

        Qel.Data.Clear();
        piece.PushSelf();
        Assert.NotSame(piece, Piece.Pop());
    }
}
