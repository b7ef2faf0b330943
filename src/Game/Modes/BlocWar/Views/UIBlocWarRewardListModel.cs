/*
 * Turns three kinds of reward tables into the same plain lines, so that one list view can show
 * them all. The factories Progress, PersonalRanks and FactionRanks each choose a title and map
 * their rows to BlocWarReward, with texts already localized.
 */
namespace Game.Modes.BlocWar;

/// <summary>A ladder of progress rewards, or the prizes of the final ranks.</summary>
public sealed class UIBlocWarRewardListModel(string titleKey, IEnumerable<BlocWarReward> lines) : UIModel
{
    private const int Medals = 3;
    private const int ShownItems = 4;
    private const int ShownFactionItems = 3;

    public string TitleKey { get; } = titleKey;

    /// <summary>
    /// Runs the factories' lazy queries at once, so claimed marks and standings are a snapshot from
    /// the model's creation; a later change needs a new model.
    /// </summary>
    public List<BlocWarReward> Lines { get; } = [.. lines];

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    public static string TitleOf(BlocWarLadder ladder) => ladder == BlocWarLadder.Personal ? "阵营争锋进度奖励" : "阵营争锋养成进度奖励标题";

    public static UIBlocWarRewardListModel Progress(BlocWarLadder ladder)
    {
        var (textKey, icon) = ladder == BlocWarLadder.Personal
            ? ("阵营争锋进度奖励描述", "icon-cur-war-progress")
            : ("阵营争锋养成注入按钮4", "icon-cur-war-energy");
        return new(TitleOf(ladder), BlocWarTableDatas.Steps(ladder).Select(step =>
            new BlocWarReward(Localization.Format(textKey, step.Require), icon, step.DropID)
            {
                IsTaken = War.ReceiveDoneProgressReward(step.ID),
            }));
    }

    /// <summary>
    /// Only a band of a single rank within the first three gets a medal, and then neither text nor
    /// icon. Ranks 1 to 1 give medal 1, while a band of 4 to 10 shows its RankText.
    /// </summary>
    public static UIBlocWarRewardListModel PersonalRanks() => new("bloc_rank_prizes", BlocWarTableDatas.Prizes(BlocWarLadder.Personal)
        .Select(band => band.MinRank == band.MaxRank && band.MaxRank <= Medals
            ? new BlocWarReward("", "", band.Reward) { Medal = band.MaxRank, ShownItems = ShownItems }
            : new BlocWarReward(band.RankText, "icon-ft-ranks", band.Reward) { ShownItems = ShownItems }));

    /// <summary>What each faction would win if the war ended now.</summary>
    public static UIBlocWarRewardListModel FactionRanks() => new("bloc_faction_prizes", War.Standings.Select((faction, place) =>
    {
        var look = Rows<GroupTable>.Get(faction.Id);
        // Standings count places from 0, but prizes and medals count from 1.
        return new BlocWarReward(Localization.Format(look.Name), look.Icon4, BlocWarProxy.GetDropByGroupRank(place + 1))
        {
            Medal = place + 1,
            ShownItems = ShownFactionItems,
            Faction = look,
        };
    }));
}
