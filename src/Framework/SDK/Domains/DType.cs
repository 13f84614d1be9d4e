namespace VexaSDK;

/// <summary>What a domain serves: releases, tests or both.</summary>
public enum DType
{
    RD = 1,
    TD = 2,
    RTD = 3,
}
