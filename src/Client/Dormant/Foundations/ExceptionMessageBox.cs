using Host;

/// <summary>Shows a developer what went wrong and where.</summary>
public class ExceptionMessageBox : Component
{
    [Set] public Text? textMessage;

    public void Message(string message, string stackTrace)
    {
        if (textMessage == null) return;
        textMessage.Content = $"******* Exception *******\n\n- message\n{message}\n\n\n- stack trace\n{stackTrace}\n\n";
    }
}
