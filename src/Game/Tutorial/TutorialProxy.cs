/// <summary>Which guides the player has been through. No guide runs yet, so none has been completed.</summary>
public sealed class TutorialProxy : SingletonObject<TutorialProxy>
{
    public int GetCompletionCount(string guideID) => 0;
}
