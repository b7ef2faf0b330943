/// <summary>The union's boss.</summary>
public interface IUnionBossMode
{
    /// <summary>From entering a battle until its result is in.</summary>
    bool IsFighting { get; }

    void ShowResult(Action onClose);

    void ReqUnionInfo(Action<bool> onAnswer);

    void ReqBossInfo(Action<bool> onAnswer);

    /// <summary>Opens the boss screen on the tab of the boss that was fought.</summary>
    void ShowBoss();
}
