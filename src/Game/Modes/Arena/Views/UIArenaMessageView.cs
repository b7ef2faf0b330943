namespace Game.Modes.Arena;

/// <summary>Who has attacked the player, with a revenge for every defeat.</summary>
public sealed class UIArenaMessageView : UIBaseView<UIArenaMessageComponents>
{
    private static ArenaProxy Arena => ArenaProxy.GetInstance();

    protected override void OnLoadedFunction() => Ui.Tickets.OnAdd = _ => Arena.OfferTickets();

    protected override void OnOpenFunction()
    {
        Show([]);
        Ui.Empty.Active = false;
        Arena.entryRedpoint.FightRecord = false;
        NetWorkHelper.Request("pvpclearrecord");
        ArenaFights.Plain.Get<PvpRecord>("pvpfightrecord", reply => Show(reply.Record));
    }

    private void Show(List<PvpRecordData> records)
    {
        var ownPower = Arena.Lineup.Power;
        Ui.Empty.Active = records.Count == 0;
        Ui.List.Show(records, (UIArenaMessageComponents.Line line, PvpRecordData record) => Fill(line.Row, record), isResetPos: true);
        Ui.List.Cascade();

        void Fill(RivalRow row, PvpRecordData record)
        {
            var age = TimeHelper.FormatElapsedTime(TimeHelper.GetTimeStamp_UTC() - record.RecordTime);
            row.Show(record, ownPower);
            row.ShowLine("icon-cur-score-arena", $"{record.ScoreChange:+0;-0;0}    {age}");
            if (record.ScoreChange > 0 || record.Revenge)
            {
                row.ShowNote(Localization.Format(record.Revenge ? "arena_avenged" : "arena_held"));
            }
            else
            {
                row.ShowAction("arena_avenge", RivalRow.Hostile, () => ArenaFights.Avenge(records.IndexOf(record)));
            }
        }
    }
}
