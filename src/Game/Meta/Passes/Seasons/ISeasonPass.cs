namespace Game.Meta;

/// <summary>The rules of a season pass, as its screen and its button know them.</summary>
public interface ISeasonPass
{
    /// <summary>The running season; null between seasons.</summary>
    PassBundle? CurPassBundle { get; }

    /// <summary>The running season, as the run that its screen and its products belong to.</summary>
    long SalePeriod { get; }

    /// <summary>The id of the running season, or nothing.</summary>
    string PassId { get; }

    /// <summary>The screen that shows it.</summary>
    string View { get; }

    /// <summary>A task has reached the next level.</summary>
    Message LevelUp { get; }

    /// <summary>Posted with what has been bought.</summary>
    Message<VipEnum> GotVip { get; }

    /// <summary>The running season's hero, who is its first paid prize, whole or in pieces.</summary>
    int GetPassRole();

    int GetRewardIndex();

    DropResult? OnGetExtra();

    bool OnGetTask(int taskId);

    void OnGetVip(VipEnum type);

    /// <summary>Adds points to the running season, if there is one.</summary>
    void GetPassScoreByGM(int score);

    void SendToBI_OpenPanel();

    void SendToBI_ClickBtn();
}
