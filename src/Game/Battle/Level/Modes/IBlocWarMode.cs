/// <summary>The faction clash.</summary>
public interface IBlocWarMode
{
    void ShowResult(Action onClose);

    void ReqBlocInfo(Action<bool> onAnswer);
}
