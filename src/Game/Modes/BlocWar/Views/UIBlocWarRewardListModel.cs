namespace Game.Modes.BlocWar;

/// <summary>A list of the war's rewards: what each takes, a picture for it, its drop, and whether it has been taken.</summary>
public sealed class UIBlocWarRewardListModel(string titleKey, IEnumerable<(string Text, string Icon, int DropID, bool IsTaken)> lines)
    : UIModel
{
    public string TitleKey { get; } = titleKey;

    public List<(string Text, string Icon, int DropID, bool IsTaken)> Lines { get; } = [.. lines];

    public static string TitleOf(BlocWarLadder ladder) => ladder == BlocWarLadder.Personal ? "阵营争锋进度奖励" : "阵营争锋养成进度奖励标题";

    public static UIBlocWarRewardListModel Progress(BlocWarLadder ladder) =>
        new(TitleOf(ladder), RewardProgressTable.Of(ladder).Select(step => (
        Localization.Format(ladder == BlocWarLadder.Personal ? "阵营争锋进度奖励描述" : "阵营争锋养成注入按钮4", step.Require),
        ladder == BlocWarLadder.Personal ? "icon-cur-war-progress" : "icon-cur-war-energy",
        step.DropID,
        BlocWarRewards.IsReceived(step))));

    public static UIBlocWarRewardListModel PersonalRanks() => new("bloc_rank_prizes", BlocWarRankRewardTable.Of(BlocWarLadder.Personal)
        .Select(band => ($"{Localization.Format("比赛模块文本3")} {band.RankText}", "icon-ft-ranks", band.Reward, false)));

    /// <summary>What each faction would win if the war ended now.</summary>
    public static UIBlocWarRewardListModel FactionRanks()
    {
        var war = BlocWarProxy.GetInstance();
        return new("bloc_faction_prizes", war.Standings.Select((faction, place) => (
            $"{place + 1}. {Localization.Format(Rows<GroupTable>.Get(faction.Id).Name)}"
                + (faction == war.OwnFaction ? $" ({Localization.Format("bloc_mine")})" : ""),
            Rows<GroupTable>.Get(faction.Id).Icon,
            BlocWarRankRewardTable.GetDropByRank(BlocWarLadder.Faction, place + 1),
            false)));
    }
}
