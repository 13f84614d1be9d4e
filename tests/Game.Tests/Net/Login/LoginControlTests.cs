using Ferrox.Login;
using Pavik.LocalService.Tests;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class LoginControlTests
{
    [Fact]
    public async Task APlayerIsLoggedInWithoutAQuestion()
    {
        await using var service = await TestService.Start();
        using var player = new PlayerRun(server: service);
        Assert.Equal((SwitchState.Success, AccountType.Tourist), (LoginControl.I.SwitchSuccessState, ILoginProcedure.accountType));
    }
}
