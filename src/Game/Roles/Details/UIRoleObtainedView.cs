namespace Game.Roles;

/// <summary>Welcomes a new hero. Heroes who arrive while it is open wait their turn.</summary>
public sealed class UIRoleObtainedView : UIBaseView<UIRoleObtainedComponents, UIRoleObtainedModel>
{
    private readonly Queue<int> _waiting = [];
    private int _roleID;

    public override UIModel CreateSample() => new UIRoleObtainedModel(RoleSamples.Own(RoleSamples.Guest));

    public override void Dismiss() => ShowNextOrClose();

    protected override void OnCtorFunction() => MSG_ROLE_OPEN_OBTAIN_VIEW.Listen(ViewScope, OnNeedOpenObtainView);

    protected override void OnLoadedFunction()
    {
        ClosesOnEscape = true;
        Ui.Confirm.Clicked.Add(Dismiss);
    }

    protected override void OnOpenFunction() => Welcome(Model.RoleID);

    protected override void RefreshLocalizationFunction()
    {
        var roles = SystemsManager.GetInstance().roleSystem;
        if (roles.tableDatas.GetRoleTableData(_roleID) is { } role)
        {
            Ui.Line.Format("role_quote", Localization.Format(role.lineKey));
            Ui.Profile.Show(roles, role, roles.GetRole_Level_Exp(_roleID).Level);
        }
    }

    // A hero who came among other rewards makes the entrance when their window has closed.
    protected override void UpdateFunction(float deltaTime)
    {
        var isCovered = UIManager.GetInstance().PanelIsOpen<UIInfoDropRewardView>();
        if (Ui.Panel.SetActive(!isCovered) && !isCovered)
        {
            Ui.Celebration.Play(_roleID);
        }
    }

    private void OnNeedOpenObtainView(int roleID)
    {
        if (RoleTableDatas.GetInstance().GetRoleTableData(roleID) is null)
        {
            return;
        }

        if (UIPanelState == UIPanelState.Open)
        {
            _waiting.Enqueue(roleID);

            // They stay when a jump closes the view, but the next player has not won them.
            SingletonManager.UserScope.Defer(_waiting.Clear);
        }
        else
        {
            UIManager.GetInstance().Open<UIRoleObtainedView>(new UIRoleObtainedModel(roleID));
        }
    }

    private void ShowNextOrClose()
    {
        if (!_waiting.TryDequeue(out var roleID))
        {
            CloseSelf();
            return;
        }

        Welcome(roleID);
        RefreshLocalizationFunction();
    }

    private void Welcome(int roleID)
    {
        _roleID = roleID;
        Ui.Celebration.Play(roleID);
        UIManager.GetInstance().PlayOneShot("hero-new");
    }
}
