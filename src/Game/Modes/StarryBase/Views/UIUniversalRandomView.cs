/*
 * Plays a search that ends in a room, a refusal or a timeout. OnOpenFunction sends the request,
 * and a positive answer makes OnAnswer fill in the names and leave the reveal in _finish.
 * UpdateFunction runs the reveal once the search has lasted long enough, and Finish then closes
 * the view and hands the room to RequestCBAction.
 */
namespace Game.Modes.StarryBase;

/// <summary>Looks for a room, and shows the one obtained among others that are full or closed.</summary>
public sealed class UIUniversalRandomView : UIBaseView<UIUniversalRandomComponents, UIUniversalRandomModel>
{
    private const float AnimationDuration_min = 2.2f;
    private const float AnimationDuration_max = 10;
    private const float FinishSeconds = 1.4f;
    private const int FullRooms = 4;

    private float _timer;
    /// <summary>
    /// Null until a room is granted; UpdateFunction clears it before the call, so the reveal runs
    /// once.
    /// </summary>
    private Action? _finish;

    public override UIModel CreateSample() => new UIUniversalRandomModel("PVP活动标题key01", "星战匹配tips")
    {
        RequestAction = answer => answer(true, new RoomData { Result = eStarryBaseResultType.Success, RoomNum = 1 }),
        SetTextAction = (model, room) => (model.selectedKey, model.othersKeyList) =
            (StarryBaseSystem.GetRoomNameKey(room), StarryBaseSystem.GetRandomRoomNameKey(8, room)),
        RequestCBAction = (_, _) => { },
    };

    protected override void OnOpenFunction()
    {
        (_timer, _finish) = (0, null);
        (Ui.Panel.Title.Key, Ui.Words.Key, Ui.Rooms.Active, Ui.Search.Active) = (Model.titleKey, Model.descKey, false, true);
        // A late answer, after the view has closed or opened again with another model, is dropped
        // by comparing with the model of this request.
        var model = Model;
        Model.RequestAction((enableEnter, room) =>
        {
            if (IsOpen && Model == model)
            {
                OnAnswer(enableEnter, room);
            }
        });
    }

    protected override void UpdateFunction(float deltaTime)
    {
        _timer += deltaTime;
        // An answer after 0.5 seconds waits until 2.2 have passed, while one after 5 is shown at
        // the next update. The timer starts again from 0 here, so the 1.4 seconds of the reveal
        // stay clear of the 10 second limit.
        if (_timer > AnimationDuration_min && _finish is { } finish)
        {
            (_timer, _finish) = (0, null);
            finish();
        }
        else if (_timer > AnimationDuration_max)
        {
            CloseSelf();
            UICommonTools.ShowNoAnswer();
        }
    }

    private static string NameOf(string key, string statusKey, string color) =>
        $"{Localization.Format(key)} <color=#{color}>({Localization.Format(statusKey)})</color>";

    private void OnAnswer(bool enableEnter, RoomData room)
    {
        if (!enableEnter)
        {
            CloseSelf();
            Model.RequestCBAction(false, room);
            return;
        }

        // This has to come first, as it fills the keys that the lines below read.
        Model.SetTextAction(Model, room.RoomNum);
        Ui.Selected.Text = NameOf(Model.selectedKey, "服务器状态2", "00FF5A");
        Ui.Others.Show([.. Model.othersKeyList.Index()], (line, other) => line.Place.Text = other.Index < FullRooms
            ? NameOf(other.Item, "服务器状态3", "FF0000")
            : NameOf(other.Item, "服务器状态1", "B2B2B2"));
        _finish = () => Finish(room);
    }

    private void Finish(RoomData room)
    {
        (Ui.Rooms.Active, Ui.Search.Active) = (true, false);
        Ui.SelectedPlate.PopIn(from: 0.4f);
        UIManager.GetInstance().PlayOneShot("level-up");
        OpenScope.After((int)(FinishSeconds * 1000), () =>
        {
            CloseSelf();
            Model.RequestCBAction(true, room);
        });
    }
}
