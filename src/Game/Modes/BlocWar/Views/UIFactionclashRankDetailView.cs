/*
 * Combines two sources: the header comes from what BlocWarProxy already holds and is redrawn on
 * refresh messages, while the member list is requested once per opening. ShowRanking stores the
 * reply in _members and shows it folded; the More button calls ShowMembers again on the same list,
 * without another request.
 */
namespace Game.Modes.BlocWar;

/// <summary>One faction: its score and strength, and its members by what they have scored.</summary>
public sealed class UIFactionclashRankDetailView : UIBaseView<UIFactionclashRankDetailComponents, UIFactionclashRankDetailModel>
{
    private const int FoldedRows = 5;
    private const int MostRowsInView = 9;
    private const int RowPitch = 120;
    private const string UnlistedRank = "2000+";

    private List<ServerRank> _members = [];

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    public override UIModel? CreateSample() => BlocWarSamples.Join(this, new UIFactionclashRankDetailModel(1));

    protected override void OnLoadedFunction() => Ui.More.Clicked.Add(() => ShowMembers(isFolded: false));

    protected override void OnOpenFunction()
    {
        // Clears the members and the player's own row, which could still be those of a faction
        // viewed before. The request follows only if the faction's info has a UUID; otherwise the
        // empty note stays.
        ShowRanking(null);
        if (!string.IsNullOrEmpty(War.blocInfo?.GetInfoByGourpID(Model.Id)?.UUID))
        {
            RequestRanking();
        }
    }

    protected override void OnReciveRefreshMessage() => RefreshLocalizationFunction();

    protected override void RefreshLocalizationFunction()
    {
        var look = Rows<GroupTable>.Get(Model.Id);
        Ui.Panel.Title.Key = look.Name;
        Ui.Disc.Show(look.Icon3);
        Ui.Flag.Show(look.Icon4);
        Ui.Place.Text = $"NO.{PlaceText(War.GetScoreRanking(Model.Id))}";
        Ui.Facts.Format(
            "bloc_faction_facts", War.blocInfo?.GetInfoByGourpID(Model.Id)?.Score ?? 0, PlaceText(War.GetStrengthRank_Calc(Model.Id)));
    }

    /// <summary>
    /// Places count from 1; zero or less means unranked and reads "--".
    /// </summary>
    private static string PlaceText(int place) => place > 0 ? $"{place}" : "--";

    private void RequestRanking()
    {
        // ShowRanking(null) has just switched the empty note on; it is hidden while the reply is
        // awaited, and ShowMembers decides anew when it comes.
        Ui.Empty.Active = false;
        War.RequestRankData(Model.Id, WhileOpen<ServerRankData?>(ShowRanking));
    }

    private void ShowRanking(ServerRankData? data)
    {
        _members = data?.rankData ?? [];
        ShowMembers(isFolded: true);
        // The player's own row makes sense only in their own faction, and needs the reply for its
        // rank.
        Ui.Own.Active = data != null && Model.Id == War.GroupID;
        if (data != null && Ui.Own.Active)
        {
            Ui.Own.Refresh(data.selfRank, RankType.Arena, ServerRank.GetMyInfo());
            Ui.Own.RefreshScore($"{War.blocInfo?.Score ?? 0}");
            if (data.selfRank < 0)
            {
                // A negative rank means that the reply lists no place for the player. This must
                // follow Refresh, which is given the raw rank.
                Ui.Own.RefreshRank(UnlistedRank);
            }
        }
    }

    private void ShowMembers(bool isFolded)
    {
        Ui.Empty.Active = _members.Count == 0;
        // Five members or fewer need no button, as the folded list already shows them all.
        Ui.More.Active = isFolded && _members.Count > FoldedRows;
        // Folded, 30 members take 5 * 120 = 600; unfolded, the height stops at 9 * 120 = 1080
        // although all 30 rows are handed to the list.
        Ui.Members.Height = RowPitch * Math.Min(_members.Count, Ui.More.Active ? FoldedRows : MostRowsInView);
        Ui.Members.Show(
            [.. _members.Take(Ui.More.Active ? FoldedRows : _members.Count).Index()],
            static (UIFactionclashRankDetailComponents.Line line, (int Index, ServerRank Item) member) =>
                line.Info.Refresh(member.Index, RankType.Arena, member.Item));
    }
}
