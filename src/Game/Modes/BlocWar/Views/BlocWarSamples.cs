namespace Game.Modes.BlocWar;

/// <summary>The running war as the server tells it, for previews of the screens.</summary>
public static class BlocWarSamples
{
    public static UIModel? Join(UIBaseView view, UIModel? model = null)
    {
        var war = BlocWarProxy.GetInstance();
        war.CheckActivity();
        if (war.IsRunning)
        {
            war.ReqBlocInfo(_ => MSG_UI_REFRESH.Post(view.UIName));
        }

        return model;
    }
}
