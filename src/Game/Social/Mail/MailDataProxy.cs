/// <summary>The mail box. So far nothing polls it, so there is no request to bring forward.</summary>
public sealed class MailDataProxy : SingletonObject<MailDataProxy>
{
    public void RequestMailDataStep()
    {
    }
}
