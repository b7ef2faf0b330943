namespace Game.Modes.BlocWar;

/// <summary>One faction: its score and strength, and its members by what they have scored.</summary>
public sealed class UIFactionclashRankDetailView : UIBaseView<UIFactionclashRankDetailComponents, UIFactionclashRankDetailModel>
{
    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    public override UIModel? CreateSample() => BlocWarSamples.Join(this, new UIFactionclashRankDetailModel(1));

    protected override void OnOpenFunction()
    {
        var asked = Model;
        ShowMembers([]);
        if (War.Data.Id < 1)
        {
            return;
        }

        BlocWarRankBoard.RequestRankData(asked.Id, members =>
        {
            if (members != null && IsOpen && Model == asked)
            {
                ShowMembers(members.rankData);
            }
        });
    }

    protected override void OnReciveRefreshMessage() => RefreshLocalizationFunction();

    protected override void RefreshLocalizationFunction()
    {
        var (look, faction) = (Rows<GroupTable>.Get(Model.Id), War.blocInfo?.GetInfoByGourpID(Model.Id) ?? new BlocGroupInfo());
        Ui.Panel.Title.Key = look.Name;
        Ui.Flag.Show(look.Icon);
        Ui.Place.Show(War.Standings.IndexOf(faction) + 1);
        Ui.Facts.Format("bloc_faction_facts", faction.Score, BlocWarDevelopment.Strength(faction));
    }

    private void ShowMembers(List<ServerRank> members)
    {
        Ui.Members.Show([.. members.Index()], static (UIFactionclashRankDetailComponents.Line line, (int Index, ServerRank Item) member) =>
            line.Info.Refresh(member.Index, RankType.Factionclash, member.Item));
        var position = members.FindIndex(member => member.Uid == User.UserID);
        Ui.Own.Active = position >= 0;
        if (position >= 0)
        {
            Ui.Own.Refresh(position, RankType.Factionclash, members[position]);
        }
    }
}
