namespace Game.Modes.StarryBase;

/// <summary>The thefts and seizes that an occupation has suffered, the earliest first.</summary>
public sealed class UIStarryBaseWarReportView : UIBaseView<UIStarryBaseWarReportComponents, UIStarryBaseStarPopupModel>
{
    private static RoomData Room => StarryBaseSystem.GetInstance().roomData;

    public override UIModel? CreateSample() => StarrySamples.Room(own => new UIStarryBaseStarPopupModel(own));

    protected override void RefreshLocalizationFunction()
    {
        var own = Model.playerInfoModel;
        List<BehavioralData> attacks = [.. own.StolenDatas.Concat(own.SeizeDatas)
            .Where(attack => attack.TimeStamp >= own.HoldStartTime && Room.Find(attack.UserID) != null)
                .OrderBy(attack => attack.TimeStamp)];
        Ui.Quiet.Active = attacks.Count == 0;
        Ui.Attacks.Show(attacks, (line, attack) =>
        {
            var (attacker, isHeldOff) = (Room.Find(attack.UserID)!, attack.Result == eStarryBaseResultType.Battle_Victory);
            var key = own.StolenDatas.Contains(attack) ? isHeldOff ? "据点战报key03" : "据点战报key02" : isHeldOff ? "据点战报key05" : "据点战报key04";
            line.Player.RefreshUI(attacker.Look, (OperationData)attacker.RoleFightData);
            line.Result.Format(key, attack.LostToken);
            line.When.Text = TimeHelper.FormatElapsedTime(TimeHelper.GetTimeStamp_UTC() - attack.TimeStamp);
            line.Replay.Active = attack.Story is { Report.Count: > 0 };
            line.Replay.Clicked.Set(() => StarryBaseSpoils.Rewatch(attack.Story!, attack.LostToken));
            line.Find.Clicked.Set(() => GoTo(attacker));
        });
    }

    private void GoTo(StarryBasePlayerInfoModel attacker)
    {
        if (attacker.StarID < 1)
        {
            UICommonTools.ShowTips("据点提示tips05");
            return;
        }

        CloseSelf();
        UIManager.GetInstance().Close<UIStarryBaseStarView>();
        if (UIManager.GetInstance().GetPanelView<UIStarryBaseMainView>() is { IsOpen: true } map)
        {
            map.LookAtStar(attacker.StarID);
        }
    }
}
