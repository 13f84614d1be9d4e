namespace Ferrox.Procedure;

/// <summary>Manages the procedures, which are the stages of the game such as loading or playing. After the start, exactly one of them is current.</summary>
public interface IProcedureManager
{
    /// <summary>Null before the first procedure has started.</summary>
    ProcedureBase? CurrentProcedure { get; }

    /// <summary>Scaled seconds since the current procedure was entered.</summary>
    float CurrentProcedureTime { get; }

    void StartProcedure<T>() where T : ProcedureBase;

    void StartProcedure(Type procedureType);

    bool HasProcedure<T>() where T : ProcedureBase;

    bool HasProcedure(Type procedureType);

    ProcedureBase? GetProcedure<T>() where T : ProcedureBase;

    ProcedureBase? GetProcedure(Type procedureType);
}
