/*
 * Closes the account of a land and shows it. Opening stores the clear time and power, dresses the
 * screen from the land's row and grants the prize last. The statistics come from the land's record
 * in WorldMapProxy and not from the model, which carries only the id and what happens after
 * closing.
 */
namespace Game.Home;

/// <summary>Celebrates a cleared land with its medal and statistics. Opening it records the clear and grants the prize, once.</summary>
public sealed class UIWorldSettlementView : UIBaseView<UIWorldSettlementComponents, UIWorldSettlementModel>
{
    private const float MedalDelay = 0.25f;
    private const float FirstPrizeDelay = 0.6f;
    private const float PrizeInterval = 0.1f;

    private static WorldMapProxy Records => WorldMapProxy.GetInstance();

    public override UIModel CreateSample()
    {
        // The figures go into the land's record because the screen reads them from there. The
        // start lies 13 days, 13 minutes and 19 seconds back.
        var richest = SampleRewards.Richest(Rows<WorldMapTableData>.All, land => land.dropID_award).mainLandID;
        var record = Records.GetWorldMapItemData(richest);
        (record.StartTimeStamp, record.KillHumanNumber, record.KillBossNumber) = (TimeHelper.GetTimeStamp() - 1_123_999, 118_730, 1044);
        record.GetCoinNumber = Longest.Amount.ToRTSOperationData();
        return new UIWorldSettlementModel(richest);
    }

    protected override void OnLoadedFunction()
    {
        ClosesOnEscape = true;
        Ui.Continue.Clicked.Add(Dismiss);
    }

    protected override void OnOpenFunction()
    {
        // Comes before the row is looked up, so the clear is recorded even for a land without a
        // row, which shows no prizes and grants none.
        Records.RecordClear(Model.mainLandID);
        if (LevelCatalogue.Lands.GetWorldMapTableData(Model.mainLandID) is not { } land)
        {
            return;
        }

        Ui.Street.Land = land.backgroundImage_settlement;
        Ui.Title.Key = land.mapTitleKey;
        Ui.Farewell.Key = land.transitionsDesc;
        Ui.Hero.ShowRole(Player.GetInstance().CurrentRoleID);
        Ui.Medal.Show(land.chapterBadge);
        Ui.Medal.PopIn(from: 0.2f, MedalDelay);
        Ui.Ribbon.PopIn(from: 0.6f);
        // Whoever quit on the way to the next land comes here again.
        var isPaid = Records.GetWorldMapItemData(land.mainLandID).AlreadyCollectedAward;
        Ui.Prizes.ShowDrop(land.dropID_award);
        foreach (var (index, card) in Ui.Prizes.Cards.Index())
        {
            // The paid state was read before CollectAward sets it; read afterwards, a prize
            // granted just now would already look claimed.
            card.Root.IsClaimed = isPaid;
            // The cards appear one after another: the third, at index 2, comes after 0.8 seconds.
            card.Root.Reveal(FirstPrizeDelay + index * PrizeInterval);
        }

        Records.CollectAward(land);
    }

    protected override void RefreshLocalizationFunction()
    {
        var record = Records.GetWorldMapItemData(Model.mainLandID);
        (string Icon, string Key, object Value)[] lines =
        [
            ("icon-clock", "通关时间文本key01", Records.GetChapterDuration(Model.mainLandID)),
            ("icon-power", "提升战斗力文本key01", Records.GetFCVChanged(Model.mainLandID)),
            ("icon-helmet", "杀死人类文本key01", record.KillHumanNumber),
            ("icon-gold", "获得金币文本key01", OperationData.ReadRTSOperationData(record.GetCoinNumber).ToString()),
            ("boss-landlord/head", "杀死boss文本key01", record.KillBossNumber),
        ];
        Ui.Lines.Show(lines, static (row, line) =>
        {
            row.Icon.Show(line.Icon);
            row.Text.Format(line.Key, $"<color=#FCE300>{line.Value}</color>");
        });
    }

    /// <summary>
    /// May be null, as for the last land, which has no journey to go on with.
    /// </summary>
    protected override void OnCloseFunction() => Model.callback?.Invoke();
}
