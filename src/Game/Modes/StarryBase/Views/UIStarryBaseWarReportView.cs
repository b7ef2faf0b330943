/*
 * Shows what others have done to one occupation, with a replay and a way to the attacker.
 * RefreshLocalizationFunction merges the thefts and seizes of the model's player into one list,
 * and ShowAttack fills a line from each record and ties its buttons to it. OnClickPosition leads
 * from a line to the attacker's star.
 */
using static Protocol.eStarryBaseResultType;

namespace Game.Modes.StarryBase;

/// <summary>The thefts and seizes that an occupation has suffered, the earliest first.</summary>
public sealed class UIStarryBaseWarReportView : UIBaseView<UIStarryBaseWarReportComponents, UIStarryBaseWarReportModel>
{
    private static StarryBaseSystem Visit => StarryBaseSystem.GetInstance();

    public override UIModel? CreateSample() => StarrySamples.Room(own => new UIStarryBaseWarReportModel(own, 0));

    protected override void RefreshLocalizationFunction()
    {
        var own = Model.playerInfoModel;
        var since = Model.holdStartTime > 0 ? Model.holdStartTime : own.HoldStartTime;
        // The flag keeps apart two kinds that share a record type. Attackers that cannot be looked
        // up are dropped here, which is what lets ShowAttack do without a null check.
        List<(BehavioralData Record, bool IsTheft)> attacks = [.. own.StolenDatas.Select(theft => (theft, true))
            .Concat(own.SeizeDatas.Select(seize => (seize, false)))
            .Where(attack => attack.Item1.TimeStamp >= since && Visit.GetOtherPlayerInfo_UID(attack.Item1.UserID) != null)
            .OrderBy(attack => attack.Item1.TimeStamp)];
        Ui.Quiet.Active = attacks.Count == 0;
        Ui.List.Active = attacks.Count > 0;
        Ui.Attacks.Show(attacks, (line, attack) => ShowAttack(line, attack.Record, attack.IsTheft));
    }

    private void ShowAttack(UIStarryBaseWarReportComponents.Line line, BehavioralData attack, bool isTheft)
    {
        var attacker = Visit.GetOtherPlayerInfo_UID(attack.UserID)!;
        line.Player.RefreshUI(attacker.Look(), (OperationData)attacker.RoleFightData);
        line.Player.HeadButton.ShowsPlayer(RankType.STARRYBASE, attacker.UserId);
        // A seize with DefenseTheft_Fail still gets key02; the other results that are no victory
        // give key02 for a theft and key04 for a seize.
        line.Result.Key = attack.Result switch
        {
            Battle_Victory => isTheft ? "据点战报key03" : "据点战报key05",
            DefenseTheft_Fail => "据点战报key02",
            _ => isTheft ? "据点战报key02" : "据点战报key04",
        };
        line.When.Text = TimeHelper.FormatTime2String(ServerTimeManager.Instance.ConvertUTC2Local(attack.TimeStamp));
        line.Replay.Active = attack.Story is { Report.Count: > 0 };
        line.Replay.Clicked.Set(() => StarryBaseSystem.ReplayStory(attack.Story!));
        line.Find.Clicked.Set(() => OnClickPosition(attacker));
    }

    private void OnClickPosition(StarryBasePlayerInfoModel attacker)
    {
        // Without a star there is nowhere to look, so the tip appears and the report stays open.
        if (attacker.StarID < 1)
        {
            UICommonTools.ShowTips("据点提示tips05");
            return;
        }

        Visit.LookAtStar(attacker.StarID);
        CloseSelf();
        UIManager.GetInstance().Close<UIStarryBaseStarView>();
    }
}
