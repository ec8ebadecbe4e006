using Host;
using Qel.Events.Chat;

/// <summary>Hears, from the game's start on, what the server tells everybody, and shows it.</summary>
public sealed class ChatNews : Component
{
    protected override void OnCreated() => Listen<NoticeCame>(static _ => uPopupNotice.ShowNotice());
}
