namespace Game.Social;

/// <summary>A <see cref="RankBoard"/> whose ranks earn prizes when time is up, shown by <see cref="UICommonPvpRankView"/>.</summary>
public interface IEventRankBoard
{
    /// <summary>How many positions are shown.</summary>
    int RewardRankCount { get; }

    /// <summary>0 or less once the event is being settled.</summary>
    long SecondsLeft { get; }

    /// <summary>The activity or season whose division is named under the title; 0 for none.</summary>
    int ZoneId => 0;

    string ZoneText => ZoneId > 0 ? Localization.Format("赛区识别号", GameUtils.GetDivisionStr($"{ZoneId}")) : "";

    /// <summary>The number of a board's season; 0 for none.</summary>
    int Season => 0;

    /// <summary>A view file to stand in the banner instead of the scenery of a land; empty for none.</summary>
    string Ground => "";

    /// <summary>One more line of the banner.</summary>
    string Subtitle => "";

    /// <summary>The ladder of a board with promotion and demotion.</summary>
    RankTier? Tier => null;

    /// <summary>Opens the rules of the prizes or tiers; without it the banner has no help button.</summary>
    Action? ShowRules => null;

    /// <summary>The prize of a rank counted from 1; 0 or less for none.</summary>
    int GetDropByRank(int rank);

    string RankText(int rank, ServerRank row) => $"{rank}";

    /// <summary>What the banner says of the time; nothing once it is up.</summary>
    string TimeText(long secondsLeft) =>
        secondsLeft > 0 ? $"{Localization.Format("PVP活动界面信息key01")}\n{TimeHelper.GeneralTimeFormat_3Parts(secondsLeft)}" : "";

    /// <summary>The own row of a player who is not in the list; without it the row is hidden.</summary>
    (int Rank, ServerRank Row)? UnlistedSelf(ServerRankData data) => null;
}
